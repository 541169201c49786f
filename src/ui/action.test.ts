// @vitest-environment jsdom
import { AxiosError, type AxiosResponse, CanceledError } from 'axios'
import { afterEach, beforeEach, expect, it, vi } from 'vitest'
import { action } from './action'
import { loader } from './loading/loader'
import type { Message } from '../core/texts'
import { presentToast } from './notes/toast'

vi.mock('./notes/toast')
beforeEach(() => vi.spyOn(console, 'error').mockImplementation(() => {}))
afterEach(() => vi.clearAllMocks())

const refused = new AxiosError('Refused', '', undefined, undefined, {
  status: 422,
  data: { error: 'Nesprávny kód.' },
} as AxiosResponse)

it.each([true, false])('runs only once at a time, and blocks the page meanwhile: %s', async (covers) => {
  let answer = () => {}
  const send = vi.fn(() => new Promise<void>((resolve) => (answer = resolve)))
  const tap = action(send, { covers })
  const first = tap()
  expect([await tap(), send.mock.calls.length, loader.isLoading()]).toEqual([false, 1, covers])
  answer()
  expect([await first, loader.isLoading()]).toEqual([true, false])
  void tap()
  expect(send).toHaveBeenCalledTimes(2)
  answer()
})

it('does not unblock the next screen when a request of the previous one ends', async () => {
  const ends: (() => void)[] = []
  const send = () => new Promise<void>((resolve) => ends.push(resolve))
  const first = action(send)()
  loader.clearLoading() // the client has left the screen
  const second = action(send)()
  ends[0]!()
  await first
  expect(loader.isLoading()).toBe(true)
  ends[1]!()
  await second
  expect(loader.isLoading()).toBe(false)
})

it.each<[string, unknown, Message | ((failure: unknown) => Message | void) | undefined, Message]>([
  ['from the server', refused, undefined, { text: 'Nesprávny kód.' }],
  ['from the screen', refused, 'Pri autorizácií nastala chyba', 'Pri autorizácií nastala chyba'],
  ['from the server, if the screen has only handled it', refused, () => {}, { text: 'Nesprávny kód.' }],
  ['no response', new AxiosError('Network Error'), undefined, expect.stringContaining('neodpovedá')],
  ['an error on the phone', new Error('No space'), undefined, { text: 'Došlo k chybe. Skúste neskôr.' }],
])('unblocks the page and shows the error: %s', async (_, failure, failed, words) => {
  const tap = action(() => Promise.reject(failure), { failed })
  expect([await tap(), loader.isLoading()]).toEqual([false, false])
  expect(presentToast).toHaveBeenCalledExactlyOnceWith(words, 'danger')
})

it('shows no error if the client has signed out meanwhile', async () => {
  await action(() => Promise.reject(new CanceledError()), { failed: 'Pri autorizácií nastala chyba' })()
  expect(presentToast).not.toHaveBeenCalled()
})
