// @vitest-environment jsdom
import { isCancel } from 'axios'
import { createPinia, setActivePinia } from 'pinia'
import { beforeEach, expect, test, vi } from 'vitest'
import { ref } from 'vue'
import type { Router } from 'vue-router'
import { preferences, secureStore } from '../core/device'
import { stubServer } from '../core/http.stub'
import { hideWhile } from '../core/visible'
import { endFormerSession } from '../session/sign-in'
import { useUserStore } from '../session/user'
import { fnRefreshToken } from './token-refresh'

vi.mock('../core/way-back')
const server = stubServer()
const replace = vi.fn()
const refresh = () => fnRefreshToken({ replace } as unknown as Router)

beforeEach(() => {
  replace.mockClear()
  setActivePinia(createPinia())
  useUserStore().$patch({ JWT: 'old', userPin: '1111' })
})

test('the new token replaces the old one', async () => {
  server.reset({ refresh: { response: { token: 'new' } } })
  expect(await refresh()).toBe('Bearer new')
  expect([useUserStore().JWT, await secureStore.get('JWT')]).toEqual(['new', 'new'])
})

test.each([
  ['the status 401 ends the session', 401, true],
  ['the status 500 ends the session', 500, true],
  ['a maintenance does not end the session', 503, false],
  ['a response without a token ends the session', { response: {} }, true],
  ['an unknown response ends the session', 'Hello', true],
  ['a timeout does not end the session', new Error('timeout of 5000ms exceeded'), false],
  ['a lost response does not end the session', new Error('Any message'), false],
])('at a refresh, %s', async (_, answer, endsTheSession) => {
  server.reset({ refresh: answer })
  await expect(refresh()).rejects.toBeDefined()
  expect([useUserStore().JWT, useUserStore().userPin]).toEqual(endsTheSession ? ['', ''] : ['old', '1111'])
  expect(replace.mock.calls).toEqual(endsTheSession ? [[{ name: 'Content' }]] : [])
})

test.each([
  ['signed out', '', { response: { token: 'new' } }],
  ['signed out, also if the server refuses it', '', 401],
  ['handed the phone to another client', "another client's", 401],
])('a refresh changes nothing if the client has meanwhile %s', async (_, tokenThen, answer) => {
  const user = useUserStore()
  const meanwhile = async () => {
    await user.logout()
    user.JWT = tokenThen
    return answer
  }
  server.reset({ refresh: meanwhile })
  await expect(refresh()).rejects.toBeDefined()
  expect(user.JWT).toBe(tokenThen)
  expect(replace).not.toHaveBeenCalled()
})

test('a refresh after the sign-out is cancelled and shows no error', async () => {
  useUserStore().JWT = ''
  await expect(refresh()).rejects.toSatisfy(isCancel)
  expect(replace).not.toHaveBeenCalled()
})

test('a client who signs in again is not sent away if the former session is refused meanwhile', async () => {
  await preferences.set('firebaseTokenOnDevice', 'phone')
  server.reset({ refresh: 401, phone: () => refresh().catch(() => undefined) })
  await endFormerSession()
  expect(server.sent.map(({ call }) => call)).toEqual(['DELETE devices/phone', 'POST refresh'])
  expect(replace).not.toHaveBeenCalled()
})

test('a refused refresh does not wait until the app is in the foreground again', async () => {
  const isInBackground = ref(true)
  hideWhile(() => isInBackground.value)
  server.reset({ refresh: 401 })
  await expect(refresh()).rejects.toBeDefined()
  isInBackground.value = false
})
