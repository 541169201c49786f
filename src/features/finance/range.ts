import { dayjs, dayOf } from '../../core/dates'

/** First and last day as "2026-01-31"; empty for no limit. */
export type DateRange = [from: string, to: string] | []

/** A range that the app sets by itself. It moves with the calendar: never store its days. */
export type MovingRange = (today?: dayjs.Dayjs) => DateRange

export const lastThirtyDays: MovingRange = (today = dayjs()) => [dayOf(today.subtract(30, 'day')), dayOf(today)]
export const wholeMonth: MovingRange = (today = dayjs()) => [dayOf(today.startOf('month')), dayOf(today.endOf('month'))]
export const lastFourMonths: MovingRange = (today = dayjs()) => [
  dayOf(today.subtract(3, 'month').startOf('month')),
  dayOf(today.endOf('month')),
]

/**
 * What a list of payments was told to show: nothing yet, "nolimit", "thisMonth", or what the client chose in the filter as
 * [from, to, "chosen"], where an empty `to` means today. Older versions also stored time stamps, and one day alone.
 */
export type KeptRange = string[]

export function rangeOf([from, to]: KeptRange, absent: MovingRange): DateRange {
  if (from === 'nolimit') return []
  if (from === 'thisMonth') return wholeMonth()
  return from ? [dayOf(from), dayOf(to || undefined)] : absent()
}

/** Without the days that the app had set: older versions stored these too, and marked none as chosen. */
export function onlyChosen(stored: KeptRange, setByApp: MovingRange[]): KeptRange {
  const [from, to, mark] = stored
  if (!to || mark) return stored
  const days = String([dayOf(from), dayOf(to)])
  return setByApp.some((rangeOn) => String(rangeOn(dayjs(to))) === days) ? [] : stored
}

export const rangeQuery = ([from, to]: DateRange) => (from ? `&dateFrom=${from}&dateTo=${to}` : '')
