import { afterEach, expect, test, vi } from 'vitest'
import { quarterlyPrice } from './packages'

afterEach(() => void vi.useRealTimers())

const period = (from: string, to: string, total: number) => ({
  date: { from, to },
  priceByCover: { 50000: { quarterly: { total } } },
})
const years = [
  period('2020-01-01', '2024-12-31', 10),
  period('2024-12-31', '2029-12-31', 20),
  period('2030-01-01', '2034-12-31', 30),
]

test.each([
  ['2024-06-01', 10],
  ['2024-12-31', 20], // two periods match: the later one is used
  ['2029-12-31', 20],
  ['2040-01-01', 10], // no period matches
])('the price on %s', (today, price) => {
  vi.useFakeTimers({ now: new Date(`${today}T12:00`) })
  expect(quarterlyPrice(years, 50_000)).toBe(price)
  expect(quarterlyPrice({ ...years }, 50_000)).toBe(price)
  expect(quarterlyPrice(undefined, 50_000)).toBeUndefined()
})
