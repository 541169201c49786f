import { dayjs } from '../../../core/dates'
import type { ChartLine } from '../../../ui/charts/figures'
import { axisLabels } from '../../../ui/charts/timeframe'
import type { AccountGraphData } from '../records'

/**
 * The data for the chart: both lines, their dates, and the profit at each point in per cent. `timeframe` is empty for the
 * whole time.
 */
export function chartOf(data: AccountGraphData, timeframe: string) {
  const points = Object.entries(data)
    .filter(([date, point]) => date && point)
    .map(([date, { amount, deposit, profit }]) => ({ date, amount, deposit, profit: profit.pct }))
  // The chart of the whole time starts with 0, one day before the first point.
  if (points[0] && !timeframe)
    points.unshift({ date: dayjs(points[0].date).subtract(1, 'day').format(), amount: 0, deposit: 0, profit: 0 })

  const line = (key: 'amount' | 'deposit', borderColor: string, look: Pick<ChartLine, 'label' | 'borderDash'>) => ({
    ...look,
    key,
    data: points.map((point) => point[key]),
    borderColor,
    gradientColor: borderColor,
    borderWidth: look.borderDash ? 2 : 4,
    fill: 'start',
  })
  return {
    lines: [
      line('deposit', 'var(--k-deposit)', { label: 'Vklady', borderDash: [6, 3] }),
      line('amount', 'var(--k-value)', { label: 'Hodnota' }),
    ] satisfies ChartLine[],
    xLabels: axisLabels(points.map(({ date }) => date)),
    profits: points.map(({ profit }) => profit),
  }
}
