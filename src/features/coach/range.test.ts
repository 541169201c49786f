import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { lastFourMonths, lastThirtyDays, onlyChosen, rangeOf, wholeMonth } from './range'

beforeEach(() => void vi.useFakeTimers({ now: new Date(2026, 4, 31, 0, 30) }))
afterEach(() => void vi.useRealTimers())

test.each([
  ['nothing', [], ['2026-05-01', '2026-05-31']],
  ['an end without a start', ['', '2026-05-02'], ['2026-05-01', '2026-05-31']],
  ['no limit', ['nolimit'], []],
  ['this month', ['thisMonth'], ['2026-05-01', '2026-05-31']],
  ['last month', ['lastMonth'], ['2026-04-01', '2026-04-30']],
  ['this year', ['thisYear'], ['2026-01-01', '2026-05-31']],
  ['last year', ['lastYear'], ['2025-01-01', '2025-12-31']],
  ['a first day', ['2026-05-10', '', 'chosen'], ['2026-05-10', '2026-05-31']],
  ['two days', ['2026-01-31', '2026-03-01', 'chosen'], ['2026-01-31', '2026-03-01']],
  ['a first day, by an older version', ['2026-05-10'], ['2026-05-10', '2026-05-31']],
  [
    'time stamps of local midnights, by an older version',
    [new Date(2026, 0, 1).toISOString(), new Date(2026, 0, 31).toISOString()],
    ['2026-01-01', '2026-01-31'],
  ],
])('the range for the stored filter: %s', (_, kept, range) => {
  expect(rangeOf(kept, lastThirtyDays)).toEqual(range)
})

test('the analysis looks back three whole months', () => {
  expect(lastFourMonths()).toEqual(['2026-02-01', '2026-05-31'])
})

test.each([
  ['thirty days set by an older version', ['2026-03-12', '2026-04-11'], true],
  ['a month set by an older version', ['2026-02-01', '2026-02-28'], true],
  ['other days stored by an older version', ['2026-03-12', '2026-04-10'], false],
  ['thirty days that the client chose', ['2026-03-12', '2026-04-11', 'chosen'], false],
  ['no limit', ['nolimit'], false],
])('%s: removed is %s', (_, stored, isForgotten) => {
  expect(onlyChosen(stored, [lastThirtyDays, wholeMonth])).toEqual(isForgotten ? [] : stored)
})
