import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { dayjs } from '../../core/dates'
import { calcGraphValues, calcPredicted, calcPredictedAnnuity, getStrategyData, pensionOf } from './growth'

beforeEach(() => void vi.useFakeTimers({ now: new Date(2026, 2, 15) }))
afterEach(() => void vi.useRealTimers())

test.each([
  [calcPredicted, 1000, 100, 1.01, 12, 2395],
  [calcPredicted, 1000, 100, 1, 12, 2200],
  [calcPredicted, 999.5, 0, 1, 1, 1000],
  [calcPredicted, 999.5, 0, 1.01, 0, 999.5],
  [calcPredictedAnnuity, 10000, 100, 1, 12, 8800],
  [calcPredictedAnnuity, 10000, 100, 1.01, 12, 9989],
  [calcPredictedAnnuity, 1000, 100, 1.01, 24, 0],
])('%o of %d and %d a month at %d after %d months', (calculate, once, monthly, factor, months, value) => {
  expect(calculate(once, monthly, factor, months)).toBe(value)
})

const growth = (avg: number) => ({ byRatio: { 8: { min: 0, avg, max: 1.02 } } })
const coefficients = { years: { 1: growth(1.001), 2: growth(1.01) } }

test('a horizon that is too long uses the last row, and missing values mean no growth', () => {
  expect(getStrategyData(coefficients, 8, 30)).toEqual({ min: 1, avg: 1.01, max: 1.02 })
  expect(getStrategyData(coefficients, 8, 0)).toEqual({ min: 1, avg: 1.001, max: 1.02 })
  expect(getStrategyData(coefficients, 7.5, 1)).toEqual({ min: 1, avg: 1, max: 1 })
  expect(getStrategyData({ years: {} }, 8, 1)).toEqual({ min: 1, avg: 1, max: 1 })
})

const plan = { investmentType: 'realty', initialInvestment: 1000, monthlyContribution: 100, investmentHorizon: 2 }
test('a projection starts in the month after next and ends with the plan', () => {
  const points = calcGraphValues(plan, coefficients, 80)
  expect(points).toHaveLength(24)
  expect([points[0]!, points[11]!].map(({ x }) => dayjs.unix(x).format('D.M.YYYY'))).toEqual(['1.5.2026', '1.4.2027'])
  expect(points[11]).toMatchObject({ min: 2200, avg: 2395, deposits: 2200 })
})
test.each([
  [150, 0, 1188],
  [0, 0, 12],
  [2, 20, 4],
  [1, 14, 0],
])('a plan for %d years, after %d months', (investmentHorizon, passedMonths, months) => {
  expect(calcGraphValues({ ...plan, investmentHorizon, passedMonths }, coefficients, 80)).toHaveLength(months)
})

test('a monthly payout increases once a year and stops when no money is left', () => {
  const annuity = { ...plan, investmentType: 'annuity', initialInvestment: 1500 }
  const points = calcGraphValues(annuity, { years: {} }, 80)
  expect(points.map(({ withdrawMonthly }) => withdrawMonthly)).toEqual([
    ...Array(12).fill(100),
    ...Array(2).fill(102),
    ...Array(10).fill(0),
  ])
  expect(points.at(-1)!.withdraws).toBe(1404)
})

test('the monthly pension from a sum of savings', () => {
  expect(pensionOf(1000, 10)).toBe(4)
})
