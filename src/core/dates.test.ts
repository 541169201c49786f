import { afterEach, beforeEach, describe, expect, it, vi } from 'vitest'
import { computed } from 'vue'
import {
  formatDate,
  formatDay,
  formatLongDay,
  formatMonth,
  formatRelativeDay,
  formatShortDateTime,
  localDay,
} from './dates'
import { setLanguage } from './texts'

const home = process.env.TZ
beforeEach(() => void (process.env.TZ = 'Europe/Bratislava'))
afterEach(() => {
  process.env.TZ = home
  vi.useRealTimers()
})

describe('a local day', () => {
  it.each([
    ['a day', '2026-03-29'],
    ['a typed day', '29.03.2026'],
    ['a time with its zone', '2026-03-28T23:30:00Z'],
    ['a time without a zone', '2026-03-29 23:59:59'],
    ['a date', new Date(2026, 2, 29, 12)],
  ])('of %s', (_, value) => {
    expect(localDay(value).format()).toBe('2026-03-29T00:00:00+01:00')
  })

  it.each(['America/Los_Angeles', 'Pacific/Kiritimati', 'Africa/Cairo'])('stays the same day in %s', (zone) => {
    process.env.TZ = zone
    // Cairo's clocks change at midnight: 24 April 2026 begins at 1:00
    for (const day of ['2026-03-29', '2026-04-24']) expect(localDay(day).format('YYYY-MM-DD')).toBe(day)
  })

  it.each([
    ['2026-01-31', 1, 'month', '2026-02-28'],
    ['2028-02-29', -1, 'year', '2027-02-28'],
    ['2026-03-28', 1, 'day', '2026-03-29'], // the next day has only 23 hours
    ['2026-10-25', 1, 'day', '2026-10-26'], // this day has 25 hours
    ['2026-10-26', -7, 'day', '2026-10-19'],
  ] as const)('%s and %i %s is %s', (day, count, unit, result) => {
    expect(localDay(day).add(count, unit).format()).toContain(`${result}T00:00:00`)
  })

  it('is today if there is no value', () => {
    vi.useFakeTimers({ now: new Date(2026, 2, 29, 0, 0, 1) })
    for (const nothing of [undefined, null, '']) expect(localDay(nothing).format('DD.MM.YYYY')).toBe('29.03.2026')
  })
})

it('changes with the language of the app, also on an open screen', async () => {
  const month = computed(() => formatMonth('2026-05-01', "MMM 'YY"))
  expect(month.value).toBe("Máj '26")
  vi.useFakeTimers({ now: new Date(2026, 2, 29, 14, 30) })
  const texts = () => [
    formatRelativeDay('20260326'),
    formatShortDateTime('2026-03-09 08:05'),
    formatLongDay('2026-03-09'),
    formatDate('2026-03-09'),
  ]
  expect(texts()).toEqual(['pred 4 dňami', '9. mar 2026 8:05', '9. marca 2026', 'Pondelok 9. marec 2026'])
  await setLanguage('en')
  expect(month.value).toBe("May '26")
  expect(texts()).toEqual(['4 days ago', 'Mar 9, 2026 8:05 AM', '9 March 2026', 'Monday 9. March 2026'])
  await setLanguage('pl')
  expect(texts()).toEqual(['4 dni temu', '9 mar 2026 08:05', '9 marca 2026', 'Poniedziałek 9. marzec 2026'])
  await setLanguage('ro')
  expect(texts()).toEqual(['acum 4 zile', '9 mart. 2026 8:05', '9 martie 2026', 'Luni 9. martie 2026'])
  expect(formatRelativeDay('2026-03-08')).toBe('acum 22 de zile')
  await setLanguage('hr')
  expect(formatRelativeDay('2026-03-29 12:30')).toBe('prije 2 sata')
  expect(formatRelativeDay('2026-03-29 13:30')).toBe('prije 1 sat')
  await setLanguage('sk')
})

it.each([formatDay, formatDate, formatRelativeDay, formatLongDay, formatShortDateTime])(
  'a date that the server has left out is not shown as today (%o)',
  (format) => {
    expect([undefined, null, ''].map((nothing) => format(nothing))).toEqual(['', '', ''])
    expect(format('2026-03-29')).toMatch(/2026|pred/)
  },
)
