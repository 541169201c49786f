import type { PendingTransaction, PfmTransaction } from './records'

export type Row = PfmTransaction | PendingTransaction
/** False for an upcoming payment. */
export const isBooked = (row: Row): row is PfmTransaction => !('made_on' in row)
const dayOfRow = (row: Row) => (isBooked(row) ? row.postedDate : row.made_on)
const wholeOf = (row: Row) => (isBooked(row) && row.parentId) || 0

/** Groups rows by day, newest first. The parts of a split payment are listed together, before other payments. */
export function sortAndGroupByPostedDate<T extends Row>(rows: readonly T[]) {
  const days: Record<string, T[]> = {}
  for (const row of rows) (days[dayOfRow(row)] ??= []).push(row)
  const newestFirst = Object.keys(days).sort().reverse()
  return newestFirst.map((day) => ({ day, rows: days[day]!.sort((a, b) => wholeOf(b) - wholeOf(a)) }))
}
