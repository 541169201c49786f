import type { ConfigType } from 'dayjs'
import { dayjs, formatMonth } from '../../core/dates'
import type { TextKey } from '../../core/texts'
import type { AxisLabel } from './figures'

/** How far back a chart reaches. */
export interface Timeframe {
  /**
   * The last chosen period. It decides how the dates below the chart are written. A custom range does not change it.
   */
  period: 'all' | 'ytd' | 'month' | '1year' | '5years'
  /** The query of the address that returns the chart's data. */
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

/** Shows days for a period of one month, and months for longer periods. */
export function axisLabel(date: ConfigType, { period }: Timeframe): AxisLabel {
  const full = dayjs(date).format('DD.MM.YYYY')
  return { full, short: period === 'month' ? full : formatMonth(date, "MMM 'YY") }
}
