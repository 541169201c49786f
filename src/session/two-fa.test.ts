// @vitest-environment jsdom
import { createPinia, setActivePinia } from 'pinia'
import { expect, test, vi } from 'vitest'
import { stubBackEnd } from '../core/http.stub'
import { useTwoFAStore } from './two-fa'

const backEnd = stubBackEnd()
const requests = (...hashes: string[]) => ({ data: hashes.map((hash) => ({ hash, expire_at: '2999-01-01' })) })

test('a confirmed request is not offered again by a response from before the decision', async () => {
  setActivePinia(createPinia())
  const twoFA = useTwoFAStore()
  backEnd.reset({ pending: requests('a', 'b') })
  await twoFA.getRequests()

  let answer: (response: object) => void
  backEnd.reset({ pending: new Promise((resolve) => (answer = resolve)) })
  const older = twoFA.getRequests()
  await vi.waitFor(() => expect(backEnd.sent).toHaveLength(1))
  twoFA.requestDecided('a')
  answer!(requests('a', 'b'))
  await older
  expect(twoFA.activeRequests.map(({ hash }) => hash)).toEqual(['b'])
})
