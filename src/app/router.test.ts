// @vitest-environment jsdom
import { createPinia, setActivePinia } from 'pinia'
import { beforeEach, expect, test } from 'vitest'
import { useUserStore } from '../session/user'
import { followLifecycle } from './lifecycle'
import { makeRouter } from './router'

/** Which screens were let in; the phone holds a client with a PIN. */
let opened: unknown[]
function start(authedViaPinOrBio: boolean) {
  useUserStore().$patch({ JWT: 'a', userPin: '1111', authedViaPinOrBio })
  const router = makeRouter(true)
  followLifecycle(router)
  return router
}
beforeEach(() => {
  setActivePinia(createPinia())
  opened = []
})

test('while the app is locked, every screen leads to the PIN but those that hold nothing of a client', async () => {
  const router = start(false)
  router.beforeEach(({ name }) => {
    opened.push(name)
    return false // it need not be loaded
  })
  for (const { path } of router.getRoutes()) await router.push(path)

  expect(new Set(opened)).toEqual(
    new Set([
      'Pin',
      'PinCreation',
      'Login',
      '2FA',
      'Maintenance',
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

test('the lock holds for a screen that was still being loaded', async () => {
  const router = start(true)
  router.beforeEach(({ name }) => {
    opened.push(name)
    useUserStore().lock()
    return name !== 'Pin'
  })
  await router.push({ name: 'InviteFriendsSuccess' })
  expect(opened).toEqual(['InviteFriendsSuccess', 'Pin'])
})
