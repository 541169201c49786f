import { expect, it } from 'vitest'
import type { PfmProduct } from '../banks'
import type { PfmTransaction } from '../transactions'
import { shortage } from './shortage'

const more = (sum: string, balance: string) =>
  `Rozdiel starej a novej sumy (${sum}) je vyšší ako zostatok na účte (${balance})`
const all = (sum: string, balance: string) => `Suma (${sum}) je vyššia ako zostatok na účte (${balance})`

it.each([
  [-50, -80, 7, 20, more('30 €', '20 €')],
  [-50, -80, 7, 30, undefined],
  [-50.3, -80.1, 7, 0, more('29.8 €', '0 €')],
  [-0.1, -0.4, 7, 0.3, undefined],
  [-50, -50, 7, -5, undefined], // the amount did not increase
  [-50, -50, 8, 20, all('-50 €', '20 €')],
  [50, 10, 7, -5, undefined],
])('a change from %d to %d in wallet %d with a balance of %d: %s', (before, amount, id, balance, text) => {
  const saved = { amount: before, acc: { id: 7, alias: '' } } as PfmTransaction
  expect(shortage(saved, { ...saved, amount }, { id, balance, currency: 'EUR' } as PfmProduct)).toBe(text)
})
