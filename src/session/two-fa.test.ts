// @vitest-environment jsdom
import { createPinia, setActivePinia } from 'pinia'
import { expect, test } from 'vitest'
import { stubServer } from '../core/http.stub'
import { useTwoFAStore } from './two-fa'

const server = stubServer()
const requests = (...hashes: string[]) => ({ data: hashes.map((hash) => ({ hash, expire_at: '2999-01-01' })) })

test('a response from before the decision does not show the confirmed request again', async () => {
  setActivePinia(createPinia())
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
