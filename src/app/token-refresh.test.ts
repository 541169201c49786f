// @vitest-environment jsdom
import { isCancel } from 'axios'
import { createPinia, setActivePinia } from 'pinia'
import { beforeEach, expect, test, vi } from 'vitest'
import type { Router } from 'vue-router'
import { secureStore } from '../core/device'
import { stubBackEnd } from '../core/http.stub'
import { useUserStore } from '../session/user'
import { fnRefreshToken } from './token-refresh'

vi.mock('../core/way-back')
const backEnd = stubBackEnd()
const replace = vi.fn()
const refresh = () => fnRefreshToken({ replace } as unknown as Router)

beforeEach(() => {
  replace.mockClear()
  setActivePinia(createPinia())
  useUserStore().$patch({ JWT: 'old', userPin: '1111' })
})

test('a new token becomes the held one', async () => {
  backEnd.reset({ refresh: { response: { token: 'new' } } })
  expect(await refresh()).toBe('Bearer new')
  expect([useUserStore().JWT, await secureStore.get('JWT')]).toEqual(['new', 'new'])
})

test.each([
  ['refused', 401, true],
  ['answered with a failure', 500, true],
  ['answered without a token', { response: {} }, true],
  ['answered with something else', 'Hello', true],
  ['not answered in time', new Error('timeout of 5000ms exceeded'), false],
  ['not answered at all', new Error('Whatever the platform says'), false],
])('a refresh that is %s', async (_, answer, endsTheSession) => {
  backEnd.reset({ refresh: answer })
  await expect(refresh()).rejects.toBeDefined()
  expect([useUserStore().JWT, useUserStore().userPin]).toEqual(endsTheSession ? ['', ''] : ['old', '1111'])
  expect(replace.mock.calls).toEqual(endsTheSession ? [[{ name: 'Content' }]] : [])
})

test.each([
  ['signed out', '', { response: { token: 'new' } }],
  ['signed out and is then refused', '', 401],
  ['handed the phone to somebody else', "another client's", 401],
])('a client who has meanwhile %s', async (_, tokenThen, answer) => {
  const user = useUserStore()
  const meanwhile = async () => {
    await user.logout()
    user.JWT = tokenThen
    return answer
  }
  backEnd.reset({ refresh: meanwhile })
  await expect(refresh()).rejects.toBeDefined()
  expect(user.JWT).toBe(tokenThen)
  expect(replace).not.toHaveBeenCalled()
})

test('where nobody is signed in any more, nobody is told that there is no token', async () => {
  useUserStore().JWT = ''
  await expect(refresh()).rejects.toSatisfy(isCancel)
  expect(replace).not.toHaveBeenCalled()
})
