import { AxiosError, type AxiosResponse, CanceledError } from 'axios'
import { afterEach, beforeEach, expect, it, vi } from 'vitest'
import { action } from './action'
import { isCovered, uncover } from './loading/cover'
import { type Message, presentToast } from './notes/toast'

vi.mock('./notes/toast')
vi.mock('./loading/loader', () => ({ loader: { startLoading: vi.fn(), clearLoading: vi.fn() } }))
beforeEach(() => vi.spyOn(console, 'error').mockImplementation(() => {}))
afterEach(() => vi.clearAllMocks())

const refused = new AxiosError('Refused', '', undefined, undefined, {
  status: 422,
  data: { error: 'Nesprávny kód.' },
} as AxiosResponse)

it.each([true, false])('runs once at a time; the page is covered meanwhile: %s', async (covers) => {
  let answer = () => {}
  const send = vi.fn(() => new Promise<void>((resolve) => (answer = resolve)))
  const tap = action(send, { covers })
  const first = tap()
  expect([await tap(), send.mock.calls.length, isCovered.value]).toEqual([false, 1, covers])
  answer()
  expect([await first, isCovered.value]).toEqual([true, false])
  void tap()
  expect(send).toHaveBeenCalledTimes(2)
  uncover() // another screen takes the place
  expect(isCovered.value).toBe(false)
})

it.each<[string, unknown, Message | ((failure: unknown) => Message | void) | undefined, Message]>([
  ['a refusal in the words of the service', refused, undefined, { text: 'Nesprávny kód.' }],
  ["a refusal in the screen's words", refused, 'Pri autorizácií nastala chyba', 'Pri autorizácií nastala chyba'],
  ['a refusal that the screen only takes note of', refused, () => {}, { text: 'Nesprávny kód.' }],
  ['silence', new AxiosError('Network Error'), undefined, expect.stringContaining('neodpovedá')],
  ['a fault of the phone', new Error('No space'), undefined, { text: 'Došlo k chybe. Skúste neskôr.' }],
])('frees the page and tells why it failed: %s', async (_, failure, failed, words) => {
  const tap = action(() => Promise.reject(failure), { failed })
  expect([await tap(), isCovered.value]).toEqual([false, false])
  expect(presentToast).toHaveBeenCalledExactlyOnceWith(words, 'danger')
})

it('says nothing to somebody who has signed out meanwhile', async () => {
  await action(() => Promise.reject(new CanceledError()), { failed: 'Pri autorizácií nastala chyba' })()
  expect(presentToast).not.toHaveBeenCalled()
})
