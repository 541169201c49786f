import { expect, test } from 'vitest'
import type { PfmCategory } from '../categories'
import { levelAbove, levelOf } from './groups'
import type { Side } from './store'

const ids = [11, 21, 22, 52, 111, 119, 510]
const categories = ids.map((catId) => {
  const group = catId === 510 ? 20 : Math.floor(catId / 10) * 10
  return { catId, parentCat: { catId: group, catKey: '' } } as PfmCategory
})
const rows = (...amounts: [catId: number | null, amount: number][]) =>
  amounts.map(([catId, amount]) => ({ catId, amount, accId: 1 }))
// 119 is an expense in a category of incomes: it counts in the total but in no group. Category 777 doesn't exist.
const spent = rows([21, -0.1], [22, -30], [21, -0.2], [510, -9.7], [11, -20], [null, -1], [777, -2], [119, -5])
// A refund keeps the category of its purchase.
const earned = rows([111, 900], [null, 2], [0, 3], [119, 5], [21, 10])

test.each<[Side, number | null, total: number, whole: number, sums: object]>([
  ['expenses', null, -68, -68, { 20: -40, 10: -20, 0: -3 }],
  ['expenses', 20, -40, -40, { 22: -30, 510: -9.7, 21: -0.3 }],
  ['expenses', 510, -9.7, -40, { 510: -9.7 }],
  ['expenses', 0, -3, -3, { 0: -3 }],
  ['expenses', 52, 0, 0, {}],
  ['incomes', null, 920, 920, { 111: 900, 119: 10, 21: 10 }],
  ['incomes', 21, 10, 920, { 21: 10 }],
])('%s opened at %s show %d of %d', (side, open, total, whole, sums) => {
  const level = levelOf(side, open, side === 'expenses' ? spent : earned, categories)
  expect([level.total, level.whole]).toEqual([total, whole])
  expect(Object.fromEntries(level.sums.map(({ catId, value }) => [catId, value]))).toEqual(sums)
})

test('going back from a category shows its group, from anything else the whole side', () => {
  const steps = [
    levelAbove('expenses', 510, categories),
    levelAbove('expenses', 20, categories),
    levelAbove('expenses', 0, categories),
  ]
  expect([...steps, levelAbove('incomes', 21, categories)]).toEqual([20, null, null, null])
})
