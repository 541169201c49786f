// @vitest-environment jsdom
import { afterEach, expect, it, vi } from 'vitest'
import { setLanguage } from '../../core/texts'
import { moveToasts, presentToast } from './toast'

/** The newest one stands first in the page. */
const shown = () => [...document.querySelectorAll('ion-toast')].map(({ message }) => message).reverse()
afterEach(() => {
  vi.useRealTimers()
  return setLanguage('sk')
})

it("speaks the client's language, and leaves alone what a server says", async () => {
  await setLanguage('en')
  await presentToast('Opakovať', 'danger')
  await presentToast({ text: 'Opakovať' }, 'danger') // a server may send a key
  await presentToast({ text: '<b>Účet</b> je plný.' }, 'danger')
  await presentToast({ text: '' }, 'danger')
  expect(shown()).toEqual(['Try again', 'Try again', '<b>Účet</b> je plný.'])
  document.querySelectorAll('ion-toast').forEach((toast) => toast.remove())
})

it('a red one goes with its screen, unless it belongs to the one that is coming', async () => {
  vi.useFakeTimers({ toFake: ['setTimeout'] })
  await presentToast({ text: 'Email je obsadený.' }, 'danger')
  await presentToast({ text: 'Uložené.' }, 'success')
  vi.advanceTimersByTime(1000)
  await presentToast({ text: 'Účet sa nenašiel.' }, 'danger')
  vi.useRealTimers()
  moveToasts()
  await vi.waitFor(() => expect(shown()).toEqual(['Uložené.', 'Účet sa nenašiel.']))
})
