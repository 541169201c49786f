import { expect, test } from 'vitest'
import { sortAndGroupByPostedDate } from './days'
import type { PfmTransaction } from './records'

test('the newest day is first, and the parts of a split payment are listed together before other payments', () => {
  const row = (id: number, postedDate: string, parentId?: number) => ({ id, postedDate, parentId }) as PfmTransaction
  const rows = [
    row(1, '2026-01-31'),
    row(2, '2026-02-01'),
    row(3, '2026-01-31', 80),
    row(4, '2026-01-31', 90),
    row(5, '2026-01-31', 80),
    row(6, '2025-12-01'),
  ]
  const groups = sortAndGroupByPostedDate(rows).map(({ day, rows }) => [day, ...rows.map(({ id }) => id)])
  expect(groups).toEqual([
    ['2026-02-01', 2],
    ['2026-01-31', 4, 3, 5, 1],
    ['2025-12-01', 6],
  ])
  expect(rows[0]!.id).toBe(1) // the original list is not changed
})
