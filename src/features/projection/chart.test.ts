import { expect, test } from 'vitest'
import { dayjs } from '../../core/dates'
import { amountAxisFormat, amountRange, nearestTo, tidyTicks, yearTicks } from './chart'

test.each([
  [0, 22_000, ['0 €', '5k €', '10k €', '15k €', '20k €']],
  [0, 2000, ['0 €', '500 €', '1,0k €', '1,5k €', '2,0k €']],
  [900, 1100, ['900 €', '950 €', '1,00k €', '1,05k €', '1,10k €']],
  [0, 2_000_000, ['0 €', '500k €', '1,0M €', '1,5M €', '2,0M €']],
  [0, 1, ['0 €', '0,2 €', '0,4 €', '0,6 €', '0,8 €', '1,0 €']],
])('the labels from %d to %d have as many decimals as needed', (from, to, names) => {
  const lines = tidyTicks(from, to, 5)
  expect(lines.map((value) => amountAxisFormat(value, lines[1]! - lines[0]!, '€'))).toEqual(names)
})

const point = (x: number, min: number, max = min, paid = {}) => ({ x, min, avg: min, max, ...paid })

test('the axis includes the lowest and highest values, the deposits and the withdrawals', () => {
  expect(amountRange([point(0, 1000), point(1, 1000)])).toEqual([900, 1100])
  expect(amountRange([point(0, 1000), point(1, 2100, 9800, { deposits: 1500 })])).toEqual([0, 10_000])
  expect(amountRange([point(0, 5000), point(1, 4000, 4000, { withdraws: 100 })])).toEqual([0, 5000])
  expect(tidyTicks(0, 22_000, 5)).toEqual([0, 5000, 10_000, 15_000, 20_000])
})

test('a touch shows the nearest month, or the earlier one if two are equally near', () => {
  const points = [0, 10, 20].map((x) => point(x, 1))
  expect([-5, 5, 6, 15, 99].map((x) => nearestTo(x, points))).toEqual([0, 0, 1, 1, 2])
})

test('below the chart is at least one year, the distances are equal, and no year is there twice', () => {
  for (const years of [0.5, 1, 1.25, 1.5, 2, 3, 4, 5, 6, 10, 30])
    for (let month = 0; month < 24; month++) {
      const start = dayjs('2026-12-22').add(month, 'month')
      const ticks = yearTicks(start.unix(), start.add(years * 12, 'month').unix())
      expect(ticks).not.toHaveLength(0)
      expect(new Set(ticks.slice(1).map((x, i) => x - ticks[i]!)).size).toBeLessThan(2)
      expect(new Set(ticks.map((x) => dayjs.unix(x).year())).size).toBe(ticks.length)
    }
})
