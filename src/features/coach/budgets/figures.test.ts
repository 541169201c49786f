import { expect, test } from 'vitest'
import { dayjs } from '../../../core/dates'
import { colourOf, groupBudgets, monthNow, plannedTotal, progressOf } from './figures'
import { axisValues, monthlyHistory } from './history'
import type { PfmBudget } from './records'

const budget = (catId: number, value: number, group?: number): PfmBudget => ({
  id: catId,
  value,
  spent: 0,
  currency: 'EUR',
  cat: { catId, catKey: '', ...(group && { parentCat: { catId: group, catKey: '' } }) },
})

test("a category's budget is listed below the budget of its group, and counts only once", () => {
  const budgets = [
    budget(22, 40, 20),
    budget(32, 70, 30),
    budget(11, 100, 10),
    budget(20, 380),
    budget(31, 200, 30),
    budget(510, 300, 20),
  ]
  expect(groupBudgets(budgets).map(({ id, subBudgets }) => [id, ...subBudgets.map((part) => part.id)])).toEqual([
    [20, 510, 22],
    [31],
    [32],
    [11],
  ])
  expect(plannedTotal(budgets)).toBe(750)
})

test.each([
  [40, 46.4, 116],
  [200, 0, 0],
  [0, 0, 0],
  [0, 3, 100],
])('with a budget of %i, spending %i is %i per cent', (value, spent, percent) => {
  expect(progressOf({ value, spent })).toBeCloseTo(percent)
})

test.each([
  ['2026-02-28T23:59', 100, 1],
  ['2024-02-28T00:00', (28 / 29) * 100, 2],
  ['2026-12-01T12:00', (1 / 31) * 100, 31],
])('on %s, %d per cent of the month has passed and %i days are left', (day, progress, daysLeft) => {
  expect(monthNow(dayjs(day))).toEqual({ progress, daysLeft })
})

test("the client's own categories have no colour", () => {
  expect([budget(96, 1, 80), budget(20, 1), budget(510, 1, 20)].map(({ cat }) => colourOf(cat))).toEqual([
    '--cat-80',
    '--cat-20',
    '--cat-0',
  ])
})

test("the history has twelve months, and the average uses only this year's months with payments", () => {
  const payments = [
    ['2025-03-31', -99],
    ['2025-04-01', -5],
    ['2026-01-31', -10.1],
    ['2026-01-02', 0.2],
    ['2026-03-01', -20],
  ].map(([postedDate, amount]) => ({ postedDate: String(postedDate), amount: Number(amount) }))
  const { months, average } = monthlyHistory(payments, dayjs('2026-03-31'))
  expect(months.map(({ month, amount }) => [month.format('YYYY-MM'), amount]).filter(([, amount]) => amount)).toEqual([
    ['2025-04', 5],
    ['2026-01', 10.3],
    ['2026-03', 20],
  ])
  expect(months).toHaveLength(12)
  expect(average).toBe(15.15)
  expect(monthlyHistory(payments, dayjs('2027-01-05')).average).toBe(0)
})

test.each([
  [0, [0, 5]],
  [390, [0, 200, 400]],
  [400, [0, 200, 400]],
  [1000.01, [0, 500, 1000, 1500]],
  [98_000, [0, 50_000, 100_000]],
])('for bars up to %d the axis shows %j', (highest, values) => {
  expect(axisValues(highest)).toEqual(values)
})
