import type { PendingTransaction, PfmTransaction } from './records'

type Row = PfmTransaction | PendingTransaction
const dayOfRow = (row: Row) => ('made_on' in row ? row.made_on : row.postedDate)
const wholeOf = (row: Row) => ('made_on' in row ? 0 : (row.parentId ?? 0))

/** Groups rows by day, newest first. The parts of a split payment are listed together, before other payments. */
export function sortAndGroupByPostedDate<T extends Row>(rows: readonly T[]) {
  const days: Record<string, T[]> = {}
  for (const row of rows) (days[dayOfRow(row)] ??= []).push(row)
  const newestFirst = Object.keys(days).sort().reverse()
  return newestFirst.map((day) => ({ day, rows: days[day]!.sort((a, b) => wholeOf(b) - wholeOf(a)) }))
}
