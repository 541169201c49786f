// @vitest-environment jsdom
import { createPinia, setActivePinia } from 'pinia'
import { beforeEach, expect, test, vi } from 'vitest'
import { stubServer } from '../core/http.stub'
import { useTwoFAStore } from './two-fa'

const server = stubServer()
beforeEach(() => setActivePinia(createPinia()))
const requests = (...hashes: string[]) => ({ data: hashes.map((hash) => ({ hash, expire_at: '2999-01-01' })) })

test('a response from before the decision does not show the confirmed request again', async () => {
  const twoFA = useTwoFAStore()
  server.reset({ pending: requests('a', 'b') })
  await twoFA.getRequests()

  let answer: (response: object) => void
  server.reset({ pending: new Promise((resolve) => (answer = resolve)) })
  const older = twoFA.getRequests()
  await expect.poll(() => server.sent).toHaveLength(1)
  twoFA.requestDecided('a')
  answer!(requests('a', 'b'))
  await older
  expect(twoFA.activeRequests.map(({ hash }) => hash)).toEqual(['b'])
})

test('a request that has expired no longer hides the next one', async () => {
  const twoFA = useTwoFAStore()
  const shown = async () => {
    await twoFA.getRequests()
    return twoFA.activeRequests.map(({ hash }) => hash)
  }
  vi.setSystemTime('2026-12-22T08:00:00Z')
  const [first, second] = ['08:05', '08:10'].map((time) => ({ hash: time, expire_at: `2026-12-22T${time}:00Z` }))
  server.reset({ pending: { data: [first, second] } })
  expect(await shown()).toEqual(['08:05', '08:10'])
  vi.setSystemTime('2026-12-22T08:06:00Z')
  expect(await shown()).toEqual(['08:10'])
  vi.useRealTimers()
})
