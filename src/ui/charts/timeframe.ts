import type { ConfigType } from 'dayjs'
import { dayjs, formatMonth } from '../../core/dates'
import type { TextKey } from '../../core/texts'
import type { AxisLabel } from './figures'

const since = (day: ConfigType) => `?date[from]=${dayjs(day).format('YYYY-MM-DD')}`
export const between = (start: ConfigType, end: ConfigType) =>
  `${since(start)}&date[to]=${dayjs(end).format('YYYY-MM-DD')}`

export const periods: { label: TextKey; params: () => string }[] = [
  { label: 'Celé obdobie', params: () => '' },
  { label: 'Tento rok', params: () => since(dayjs().startOf('year')) },
  { label: 'Mesiac', params: () => since(dayjs().subtract(1, 'month')) },
  { label: '1 rok', params: () => since(dayjs().subtract(1, 'year')) },
  { label: '5 rokov', params: () => since(dayjs().subtract(5, 'years')) },
]

/** The dates below a chart: months, or days if the chart is so short that it would show the same month twice. */
export function axisLabels(dates: string[]): AxisLabel[] {
  const isShort = dayjs(dates.at(-1)).diff(dates[0], 'month') < 4
  return dates.map((date) => {
    const full = dayjs(date).format('DD.MM.YYYY')
    return { full, short: isShort ? full : formatMonth(date, "MMM 'YY") }
  })
}
