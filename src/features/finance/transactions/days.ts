import type { PendingTransaction, PfmTransaction } from './records'

type Row = PfmTransaction | PendingTransaction
const dayOfRow = (row: Row) => ('made_on' in row ? row.made_on : row.postedDate)
const wholeOf = (row: Row) => ('made_on' in row ? 0 : (row.parentId ?? 0))

/** Rows by day, the newest first; the parts of a divided payment stand together before the day's others. */
export function sortAndGroupByPostedDate<T extends Row>(rows: readonly T[]) {
  const days = new Map<string, T[]>()
  for (const row of [...rows].sort((a, b) => (dayOfRow(a) < dayOfRow(b) ? 1 : dayOfRow(a) > dayOfRow(b) ? -1 : 0)))
    if (!days.get(dayOfRow(row))?.push(row)) days.set(dayOfRow(row), [row])
  return [...days].map(([day, rows]) => ({ day, rows: rows.sort((a, b) => wholeOf(b) - wholeOf(a)) }))
}
