import { expect, test } from 'vitest'
import { expenseGroups } from '../analysis'
import { type PfmBudget, plannedTotal } from '../budgets'
import type { PfmCategory } from '../categories'
import { bySpending, filled } from './figures'

const food = { catId: 20, catKey: 'Food' }
const housing = { catId: 10, catKey: 'Housing' }
const budget = (catId: number, value: number, spent: number, parentCat?: typeof food) =>
  ({ id: catId, value, spent, cat: { catId, catKey: '', parentCat } }) as PfmBudget

test('a budget counts in the total unless its group has one, and cards of one group are next to each other', () => {
  const budgets = [budget(20, 500, 50), budget(10, 100, 80), budget(21, 200, 70, food)]
  expect(plannedTotal(budgets)).toBe(600)
  expect(plannedTotal([...budgets, budget(32, 200.1, 0, { catId: 30, catKey: 'Transportation' })])).toBe(800.1)
  expect(bySpending(budgets).map(({ cat }) => cat.catId)).toEqual([10, 21, 20])
})

test('expenses are summed by group, largest first, without incomes', () => {
  const category = (catId: number, parentCat: object) => ({ catId, parentCat }) as PfmCategory
  const categories = [category(21, food), category(22, food), category(512, housing), category(111, { catId: 110 })]
  const rows = [
    [21, -0.1],
    [22, -0.2],
    [512, -5],
    [111, -9],
    [0, -1],
    [599, -1],
  ].map(([catId, amount]) => ({ catId: catId!, amount: amount!, accId: 1 }))
  expect(expenseGroups(rows, categories).map(({ catId, value }) => [catId, value])).toEqual([
    [10, -5],
    [0, -2],
    [20, -0.3],
  ])
})

test.each([
  [40, 100, 40],
  [150, 100, 100.3],
  [1000, 0, 100.3],
  [0, 0, 0],
])('%i of %i fills %d per cent of the bar', (part, whole, percent) => {
  expect(filled(part, whole)).toBe(percent)
})
