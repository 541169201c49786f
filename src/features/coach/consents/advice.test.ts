// @vitest-environment jsdom
import { createPinia, setActivePinia } from 'pinia'
import { afterEach, expect, test, vi } from 'vitest'
import { stubServer } from '../../../core/http.stub'
import { setResponse } from '../../../core/query'
import { clientQuery } from '../../../session/user'
import { mayAskForAdvice } from './advice'

const server = stubServer()
afterEach(() => void vi.useRealTimers())

test.each([
  ['nothing was answered yet', null, undefined, false, true],
  ['"later" 29 days ago', { reason: 'later', date: '2026-03-02' }, undefined, false, false],
  ['"later" 30 days ago', { reason: 'later', date: '2026-03-01' }, undefined, false, true],
  ['refused on this device', { reason: 'reject' }, undefined, false, false],
  ['agreed elsewhere', null, undefined, true, false],
  ["the firm's own agent", null, 'jana@kelvo.example', false, true],
  ['another agent', null, 'jana@agent.example', false, false],
  ['an agent without an address', null, '', false, false],
])('%s', async (_, kept, agent, advice_consent, asks) => {
  vi.useFakeTimers({ now: new Date(2026, 2, 31, 0, 30), toFake: ['Date'] })
  setActivePinia(createPinia())
  localStorage.setItem('financialHealthConsent', JSON.stringify(kept ?? {}))
  const agent_l3 = agent === undefined ? null : { email: agent }
  setResponse(clientQuery, { email: 'a@b.c', agent_l3 } as never)
  server.reset({ consents: { advice_consent } })
  expect(await mayAskForAdvice()).toBe(asks)
})
