import dayjs from 'dayjs'
import timezone from 'dayjs/plugin/timezone.js'
import utc from 'dayjs/plugin/utc.js'

dayjs.extend(utc)
dayjs.extend(timezone)

/** "YYYY-MM-DD", a calendar day in Bratislava. */
export type Day = string
/** "YYYY-MM-DD hh:mm:ss" */
export type Stamp = string

const written = (date: dayjs.Dayjs) => date.format('YYYY-MM-DD')

/** "2026-01-05T12:30:00+01:00" */
export const isoTime = (time: number) => dayjs(time).tz('Europe/Bratislava').format()
/** The format of podcast feeds: "Fri, 02 Jan 2026 08:00:00 +0100". */
export const feedTime = (day: Day, time: string) =>
  dayjs.tz(`${day} ${time}`, 'Europe/Bratislava').format('ddd, DD MMM YYYY HH:mm:ss ZZ')
export const dayOf = (time: number): Day => isoTime(time).slice(0, 10)

export const addDays = (day: Day, count: number) => written(dayjs.utc(day).add(count, 'day'))
/** Returns the last day of the month if the month is too short. */
export const addMonths = (day: Day, count: number) => written(dayjs.utc(day).add(count, 'month'))
export const daysBetween = (from: Day, to: Day) => dayjs.utc(to).diff(dayjs.utc(from), 'day')
export const monthsBetween = (from: Day, to: Day) => dayjs.utc(to).diff(dayjs.utc(from), 'month')

export const midnight = (day: Day): Stamp => `${day} 00:00:00`
/** "05.01.2026" */
export const dotted = (day: Day) => day.split('-').reverse().join('.')

/**
 * Reads a day in seed.json: "T-3" is three days ago, "M-3/31" the 31st (or last day) of the month three months ago.
 * "M0/20" is today if the 20th is in the future, so that this month's sums are the same on every day.
 */
export function seedDay(text: string, today: Day): Day {
  const [, days, months, date] = /^(?:T([+-]\d+)?|M([+-]?\d+)\/(\d\d))$/.exec(text) ?? []
  if (!date) return addDays(today, Number(days ?? 0))
  const month = addMonths(`${today.slice(0, 7)}-01`, Number(months))
  const day = `${month.slice(0, 7)}-${String(Math.min(Number(date), dayjs.utc(month).daysInMonth())).padStart(2, '0')}`
  return Number(months) === 0 && day > today ? today : day
}
export const isSeedDay = (value: unknown): value is string =>
  typeof value === 'string' && /^(T([+-]\d+)?|M[+-]?\d+\/\d\d)$/.test(value)
