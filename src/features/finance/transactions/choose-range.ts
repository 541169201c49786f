import type { DateRange } from '../range'

/**
 * A tap on a day, or on a month from its first day to its last, sets the start and the next one the end. What lies before
 * the start begins anew.
 */
export function withTapped([from, to]: DateRange, setsEnd: boolean, [first, last]: [string, string]) {
  const keepsEnd = !setsEnd && first === from && first === last // the start was tapped again; a month always stands alone
  const isEnd = setsEnd && from && first >= from
  const range: DateRange = isEnd ? [from, last] : [first, keepsEnd ? to! : last]
  return { range, setsEnd: !isEnd }
}

/** "1. 5. 24" is 2024-05-01; nothing when there is no such day. */
export function readDay(text: string) {
  const [, day, month, year] = /^(\d{1,2})\.(\d{1,2})\.(\d{4}|\d{2})$/.exec(text.replace(/\s/g, '')) ?? []
  if (!year) return
  const century = year.length > 2 ? '' : Number(year) > 68 ? '19' : '20'
  const date = `${century}${year}-${month!.padStart(2, '0')}-${day!.padStart(2, '0')}`
  const isReal = new Date(`${date}T00:00Z`).toJSON()?.startsWith(date)
  return isReal ? date : undefined
}
