import { createPinia, setActivePinia } from 'pinia'
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { stubServer } from '../core/http.stub'
import { PoolPendingRequest } from './poll'
import { useUserStore } from './user'

const server = stubServer()

beforeEach(() => {
  vi.useFakeTimers()
  setActivePinia(createPinia())
  server.reset({})
})
afterEach(() => {
  PoolPendingRequest.clearPoolInterval()
  vi.useRealTimers()
})

test('loads confirmations every ten seconds while a client is signed in, and a little later after a long pause', async () => {
  const after = async (seconds: number) => {
    await vi.advanceTimersByTimeAsync(seconds * 1000)
    return server.sent.length
  }
  PoolPendingRequest.setPoolInterval()
  expect(await after(40)).toBe(0)
  useUserStore().JWT = 'a'
  expect([await after(11), await after(4), await after(6), await after(10)]).toEqual([0, 1, 2, 3])
  PoolPendingRequest.clearPoolInterval()
  expect(await after(60)).toBe(3)
})
