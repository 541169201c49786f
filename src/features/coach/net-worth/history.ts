/*
 * Turns history points into the growth and the data of the chart. Both functions expect the points
 * oldest first, because they take the first one as the start.
 */
import { dayjs } from '../../../core/dates'
import { rounded } from '../../../core/formats'
import type { ChartLine } from '../../../ui/charts/figures'
import { axisLabels } from '../../../ui/charts/timeframe'
import type { NetWorthHistoryPoint } from './records'

/** The growth from the first point to the last. `percent` is undefined if the first value is 0. */
export function growthOf(points: NetWorthHistoryPoint[]) {
  const [first = 0, last = 0] = [points[0]?.value, points.at(-1)?.value]
  const amount = rounded(last - first)
  // The absolute value keeps the sign right for a negative start: from -200 to -100 the amount is
  // 100 and the growth 50 %, not -50 %.
  return { amount, percent: first ? rounded((amount / Math.abs(first)) * 100) : undefined }
}

export function chartOf(history: NetWorthHistoryPoint[]) {
  // If points share a date, the last one counts but takes the place of the first. Points without a
  // date are dropped.
  const points = [...new Map(history.filter((point) => point.created_at).map((one) => [one.created_at, one])).values()]
  const line: ChartLine = {
    key: 'amount',
    label: 'Hodnota',
    data: points.map(({ value }) => value),
    borderColor: 'var(--k-tovrik-line)',
    gradientColor: '#caddfc',
    borderWidth: 4,
    fill: 'start',
  }
  return {
    lines: [line],
    xLabels: axisLabels(points.map(({ created_at }) => created_at)),
    olderThen6Months: dayjs().diff(points[0]?.created_at, 'month') > 6,
  }
}
