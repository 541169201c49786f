// @vitest-environment jsdom
import { createPinia, setActivePinia } from 'pinia'
import { expect, test } from 'vitest'
import { guardLockedScreens } from '../session/lock'
import { useUserStore } from '../session/user'
import { makeRouter } from './router'

test('while the app is locked, only screens without client data open without the PIN', async () => {
  setActivePinia(createPinia())
  useUserStore().$patch({ JWT: 'a', userPin: '1111' })
  const router = makeRouter(true)
  guardLockedScreens(router)
  const opened: unknown[] = []
  router.beforeEach(({ name }) => {
    opened.push(name)
    return false // so that the screen is not loaded
  })
  for (const { path } of router.getRoutes()) await router.push(path)

  expect(new Set(opened)).toEqual(
    new Set([
      'Pin',
      'Login',
      '2FA',
      'Content',
      'BlogDetail',
      'Podcasts',
      'PodcastDetail',
      'Demo',
      'Newsletter',
      'Settings',
      'Language',
      'Contact',
    ]),
  )
})
