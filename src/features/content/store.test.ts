// @vitest-environment jsdom
import { createPinia, setActivePinia } from 'pinia'
import { expect, test, vi } from 'vitest'
import { stubServer } from '../../core/http.stub'
import { useUserStore } from '../../session/user'
import { contentApi } from './api'
import { useContentStore } from './store'

const service = stubServer()
const answer = (data: unknown) => service.reset({ 'blog-posts-with-podcasts': data })
const article = (id: string | number) => ({ type: 'blog', id, title: 'Ako začať' })
const episode = { type: 'podcast', guid: 'kelvo/7', title: 'Kelvo radí | Rezerva' }

test('the list leaves out duplicates and invalid records, and a failed page does not change it', async () => {
  vi.spyOn(console, 'error').mockImplementation(() => {})
  setActivePinia(createPinia())
  const content = useContentStore()
  const listed = () => content.allContent.map(({ type, id }) => `${type} ${id}`)
  content.selectedCategory = 'videos'

  answer({ data: { 0: article(7), 1: null, 2: { ...episode, guid: null }, 3: episode } })
  await content.initContent()
  answer(500)
  await expect(content.loadMoreContent()).rejects.toThrow()
  await content.initContent()
  answer({ data: [article('7'), article(8)] })
  await content.loadMoreContent()

  expect(listed()).toEqual(['blog 7', 'podcast 7', 'blog 8'])
  expect([content.content('7')?.title, content.podcast('7')?.title]).toEqual(['Ako začať', 'Rezerva'])
  expect(content.selectedCategory).toBe('videos')
})

test('a new user without a PIN gets the articles although the server cannot say whose session it is', async () => {
  setActivePinia(createPinia())
  useUserStore().$patch({ JWT: 'a', isOwnerUnknown: true })
  service.reset({ client: 500, 'blog-posts-with-podcasts': { data: [article(7)] } })
  await useContentStore().initContent()
  expect(useContentStore().allContent).toHaveLength(1)
})

test('having no recommended articles is not an error', async () => {
  setActivePinia(createPinia())
  service.reset({ 'recommended-blog-posts-for-watch-later': { data: null } })
  expect(await contentApi.getRecommendedBlogs()).toEqual([])
})
