import { dayjs, dayOf } from '../../../core/dates'
import type { KeptRange } from '../kept-filters'

/** First and last day as "2026-01-31"; empty for no limit. */
export type DateRange = [from: string, to: string] | []

/** What the lists of payments show until one chooses. */
export const lastThirtyDays = (): DateRange => [dayOf(dayjs().subtract(30, 'day')), dayOf()]
/** What the analysis shows until one chooses. */
export const lastMonths = (): DateRange => [
  dayOf(dayjs().subtract(3, 'month').startOf('month')),
  dayOf(dayjs().endOf('month')),
]

/** The range in force. A kept range without a start is none; one without an end lasts until today. */
export function rangeOf([from, to]: KeptRange, absent: () => DateRange): DateRange {
  if (from === 'nolimit') return []
  return from ? [dayOf(from), dayOf(to)] : absent()
}
/** How a range is kept: always as plain days. */
export const keptRange = (range: DateRange): KeptRange => (range.length ? range : ['nolimit'])

export const rangeQuery = ([from, to]: DateRange) => (from ? `&dateFrom=${from}&dateTo=${to}` : '')
