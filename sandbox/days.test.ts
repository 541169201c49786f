// @vitest-environment node
import { expect, it } from 'vitest'
import { dayOf, seedDay } from './days.ts'

it.each([
  ['T-3', '2026-03-02', '2026-02-27'],
  ['M-1/31', '2026-03-31', '2026-02-28'],
  ['M-1/31', '2028-03-31', '2028-02-29'],
  ['M+2/01', '2026-12-31', '2027-02-01'],
  ['M0/20', '2026-03-05', '2026-03-05'], // the 20th is in the future: today
  ['M0/20', '2026-03-25', '2026-03-20'],
  ['M0/31', '2026-02-28', '2026-02-28'],
])('%s on %s is %s', (text, today, day) => {
  expect(seedDay(text, today)).toBe(day)
})

it('a day starts at midnight in Bratislava', () => {
  expect(dayOf(Date.parse('2026-07-31T22:00:00Z'))).toBe('2026-08-01')
})
