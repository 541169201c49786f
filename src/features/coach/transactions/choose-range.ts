import type { DateRange } from '../range'

/**
 * The new range after a tap on a day or a month (given as its first and last day). The first tap sets the start, the
 * second one the end. A tap before the start begins a new range.
 */
export function rangeAfterTap([from, to]: DateRange, setsEnd: boolean, [first, last]: [string, string]) {
  const keepsEnd = !setsEnd && first === from && first === last // only for days, not for months
  const isEnd = setsEnd && from && first >= from
  const range: DateRange = isEnd ? [from, last] : [first, keepsEnd ? to! : last]
  return { range, setsEnd: !isEnd }
}

/** Converts "1. 5. 24" to 2024-05-01. Returns undefined if the date doesn't exist. */
export function readDay(text: string) {
  const [, day, month, year] = /^(\d{1,2})\.(\d{1,2})\.(\d{4}|\d{2})$/.exec(text.replace(/\s/g, '')) ?? []
  if (!year) return
  const century = year.length > 2 ? '' : Number(year) > 68 ? '19' : '20'
  const date = `${century}${year}-${month!.padStart(2, '0')}-${day!.padStart(2, '0')}`
  const isReal = new Date(`${date}T00:00Z`).toJSON()?.startsWith(date)
  return isReal ? date : undefined
}
