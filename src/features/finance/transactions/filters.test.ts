import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import type { PfmProduct } from '../banks'
import { accountQuery, completed } from './account-filter'
import { keptRange, lastMonths, lastThirtyDays, rangeOf } from './range'

beforeEach(() => void vi.useFakeTimers({ now: new Date(2026, 4, 31, 0, 30) }))
afterEach(() => void vi.useRealTimers())

test.each([
  ['nothing yet', [], ['2026-05-01', '2026-05-31']],
  ['an end without a start', ['', '2026-05-02'], ['2026-05-01', '2026-05-31']],
  ['no limit', ['nolimit'], []],
  ['one day', ['2026-05-10'], ['2026-05-10', '2026-05-31']],
  ['two days', ['2026-01-31', '2026-03-01'], ['2026-01-31', '2026-03-01']],
  [
    'time stamps of local midnights',
    [new Date(2026, 0, 1).toISOString(), new Date(2026, 0, 31).toISOString()],
    ['2026-01-01', '2026-01-31'],
  ],
])('%s is kept: the range in force', (_, kept, range) => {
  expect(rangeOf(kept, lastThirtyDays)).toEqual(range)
  expect(rangeOf(keptRange(rangeOf(kept, lastThirtyDays)), lastThirtyDays)).toEqual(range)
})

test('the analysis looks back three whole months', () => {
  expect(lastMonths()).toEqual(['2026-02-01', '2026-05-31'])
})

test.each([
  ['no account at all', [], [['1', true]], ''],
  ['no filter yet', [1, 2], [], '&accId[]=1&accId[]=2'],
  [
    'an account that has gone and a new one',
    [1, 3],
    [
      ['1', false],
      ['2', true],
    ],
    '&accId[]=3',
  ],
  ['everything left out', [1], [['1', false]], '&accId[]=-1'],
] as const)('%s', (_, ids, filter, query) => {
  const accounts = ids.map((id) => ({ id })) as PfmProduct[]
  expect(
    accountQuery(
      completed(
        filter.map(([id, on]) => [id, on]),
        accounts,
      ),
    ),
  ).toBe(query)
})
