// @vitest-environment jsdom
import { createPinia, setActivePinia } from 'pinia'
import { beforeEach, expect, test } from 'vitest'
import { useBookmarksStore } from './store'

const article = { id: 7, title: 'Ako investovať' }

beforeEach(() => {
  localStorage.clear()
  setActivePinia(createPinia())
})

test('an article and a podcast with the same id are two bookmarks, also after a restart', async () => {
  const marked = useBookmarksStore()
  await Promise.all([
    marked.markBookmark({ data: article, type: 'blog' }),
    marked.markBookmark({ data: { id: 7, title: 'Ako sporiť' }, type: 'podcast' }),
  ])
  setActivePinia(createPinia())
  const bookmarks = useBookmarksStore()
  await bookmarks.markBookmark({ data: { id: 8, title: 'Ako dedíme' }, type: 'blog' }) // before the stored bookmarks are loaded
  expect(bookmarks.bookmarks.map(({ type, id }) => `${type} ${id}`)).toEqual(['blog 8', 'podcast 7', 'blog 7'])
  await bookmarks.unmarkBookmark({ data: { ...article, id: '7' }, type: 'podcast' })
  expect(bookmarks.bookmark(7, 'podcast')).toBeUndefined()
  expect(JSON.parse(bookmarks.bookmark('7', 'blog')!.data)).toEqual(article)
})
