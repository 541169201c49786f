import { expect, test } from 'vitest'
import { amountAxisFormat, amountRange, nearestTo, tidyTicks } from './chart'

test.each([
  [0, '0 €'],
  [500, '500 €'],
  [5000, '5,0k €'],
  [12_500, '12,5k €'],
  [25_000, '25k €'],
  [1_000_000, '1,0M €'],
  [1_500_000, '1,5M €'],
])('%d stands beside the axis as %s', (value, text) => expect(amountAxisFormat(value, '€')).toBe(text))

const point = (x: number, min: number, max = min, paid = {}) => ({ x, min, avg: min, max, ...paid })

test('the axis has room for the worst, the best and what is paid in or out', () => {
  expect(amountRange([point(0, 1000), point(1, 1000)])).toEqual([900, 1100])
  expect(amountRange([point(0, 1000), point(1, 2100, 9800, { deposits: 1500 })])).toEqual([0, 10_000])
  expect(amountRange([point(0, 5000), point(1, 4000, 4000, { withdraws: 100 })])).toEqual([0, 5000])
  expect(tidyTicks(0, 22_000, 5)).toEqual([0, 5000, 10_000, 15_000, 20_000])
})

test('a finger shows the nearest month, half-way the earlier one', () => {
  const points = [0, 10, 20].map((x) => point(x, 1))
  expect([-5, 5, 6, 15, 99].map((x) => nearestTo(x, points))).toEqual([0, 0, 1, 1, 2])
})
