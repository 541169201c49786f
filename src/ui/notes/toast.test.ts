import { AxiosError, type AxiosResponse } from 'axios'
import { expect, it } from 'vitest'
import { parseToString, presentToast } from './toast'

const failed = (data?: unknown) =>
  new AxiosError('Request failed', 'ERR', undefined, undefined, data ? ({ data } as AxiosResponse) : undefined)

it.each([
  ['a text of the catalog', 'Načítavanie...', 'Načítavanie'],
  ['any other text', 'Ahoj', 'Ahoj'],
  ['a refused call', failed({ error: { email: ['Email je obsadený'] } }), 'Email je obsadený'],
  ['a call without an answer', failed(), 'Došlo k chybe. Skúste neskôr.'],
  ['a body with a text', { error: 'Prvá', data: { error: 'Druhá' } }, 'Prvá'],
  ['a body with several texts', { error: { email: 'Prvá', phone: ['Druhá', 'Tretia'] } }, 'Prvá\nDruhá,Tretia'],
  ['a reply', { data: { error: ['Prvá', 'Druhá'] }, statusText: 'Bad Request' }, 'Prvá\nDruhá'],
  ['a reply without a reason', { data: {}, statusText: 'Bad Request' }, 'Bad Request'],
])('says what went wrong: %s', (_, value, text) => expect(parseToString(value)).toBe(text))

it('shows markup as plain text and nothing for nothing', async () => {
  await presentToast(undefined, 'danger')
  await presentToast('<b>Pozor</b>', 'danger')
  const toasts = [...document.querySelectorAll('ion-toast')]
  expect(toasts.map((toast) => toast.shadowRoot!.querySelector('.toast-message')?.innerHTML)).toEqual([
    '&lt;b&gt;Pozor&lt;/b&gt;',
  ])
})
