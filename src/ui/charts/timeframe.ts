import type { ConfigType } from 'dayjs'
import { dayjs, formatMonth } from '../../core/dates'
import type { TextKey } from '../../core/texts'
import type { AxisLabel } from './figures'

/** How far back a chart reaches. */
export interface Timeframe {
  /** The period that was chosen last; a range of one's own keeps it. Dates below the chart are written after it. */
  period: 'all' | 'ytd' | 'month' | '1year' | '5years'
  /** What the address of the chart's data ends with. */
  query: string
}
export const wholeTime: Timeframe = { period: 'all', query: '' }

const since = (day: ConfigType) => `?date[from]=${dayjs(day).format('YYYY-MM-DD')}`
export const between = (start: ConfigType, end: ConfigType) =>
  `${since(start)}&date[to]=${dayjs(end).format('YYYY-MM-DD')}`

export const periods: { label: TextKey; period: Timeframe['period']; query: () => string }[] = [
  { label: 'Celé obdobie', period: 'all', query: () => '' },
  { label: 'Tento rok', period: 'ytd', query: () => since(dayjs().startOf('year')) },
  { label: 'Mesiac', period: 'month', query: () => since(dayjs().subtract(1, 'month')) },
  { label: '1 rok', period: '1year', query: () => since(dayjs().subtract(1, 'year')) },
  { label: '5 rokov', period: '5years', query: () => since(dayjs().subtract(5, 'years')) },
]

/** A month is written by its days, anything longer by its months. */
export function axisLabel(date: ConfigType, { period }: Timeframe): AxisLabel {
  const full = dayjs(date).format('DD.MM.YYYY')
  return { full, short: period === 'month' ? full : formatMonth(date, "MMM 'YY") }
}
