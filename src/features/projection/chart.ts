import { dayjs } from '../../core/dates'
import { grouped } from '../../core/formats'
import type { ProjectionPoint } from './growth'

/** A round step size (1, 2 or 5 with zeros) for about `count` steps between the two ends. */
function tidyStep(from: number, to: number, count: number) {
  const step = (to - from) / count
  const power = 10 ** Math.floor(Math.log10(step))
  const rest = step / power
  // Chooses the nearest round step by ratio, not by difference.
  if (rest >= Math.sqrt(5 * 10)) return 10 * power
  if (rest >= Math.sqrt(2 * 5)) return 5 * power
  if (rest >= Math.sqrt(1 * 2)) return 2 * power
  return power
}
export function tidyTicks(from: number, to: number, count: number) {
  const step = tidyStep(from, to, count)
  const first = Math.ceil(from / step)
  return Array.from({ length: Math.floor(to / step) - first + 1 }, (_, i) => (first + i) * step)
}

/** Where the years are written below the chart: about six, with equal distances. The edges have no room for one. */
export function yearTicks(from: number, to: number) {
  const years = dayjs.unix(to).diff(dayjs.unix(from), 'year', true)
  const edge = (to - from) / 20
  const yearOf = (x?: number) => x && dayjs.unix(x).year()
  // With more than one in 1.25 years, two could be in the same year. But a short plan may need more to have any.
  for (let count = Math.min(6, Math.max(1, years / 1.25)); count <= 6; count++) {
    const ticks = tidyTicks(from, to, count).filter((x) => x > from + edge && x < to - edge)
    if (ticks.length) return ticks.filter((x, i) => yearOf(x) !== yearOf(ticks[i - 1]))
  }
  return []
}

/** The lowest and the highest amount on the axis. */
export function amountRange(points: ProjectionPoint[]): [lowest: number, highest: number] {
  const { min, avg, max } = points[0]!
  if (points.every((point) => point.min === min && point.avg === avg && point.max === max))
    return [avg * 0.9, avg * 1.1 || 1]
  let [lowest, highest] = [Infinity, -Infinity]
  for (const point of points) {
    const paid = point.deposits || point.withdraws
    lowest = Math.min(lowest, Math.floor(Math.min(paid ?? point.min, point.min) * 0.98))
    highest = Math.max(highest, paid ?? point.max, point.max)
  }
  const step = tidyStep(lowest, highest, 10)
  return [Math.floor(lowest / step) * step, Math.ceil(highest / step) * step]
}

/** The index of the nearest point. If two are equally near, the earlier one. */
export function nearestTo(moment: number, points: ProjectionPoint[]) {
  const next = points.findIndex(({ x }, i) => i > 0 && x >= moment)
  const i = next < 0 ? points.length - 1 : next
  return moment - points[i - 1]!.x > points[i]!.x - moment ? i : i - 1
}

/** A short label for the axis, such as "1,5k €". `step` sets the number of decimals. */
export function amountAxisFormat(value: number, step: number, currency: string) {
  if (!value) return `0 ${currency}`
  const size = Math.max(0, Math.floor(Math.log10(Math.abs(value)) / 3 + 1e-9))
  const decimals = Math.max(0, -Math.floor(Math.log10(step / 1000 ** size) + 1e-9))
  const short = (value / 1000 ** size).toFixed(decimals).replace('.', ',')
  return `${short}${['', 'k', 'M', 'G', 'T'][size]} ${currency}`
}
export const amountText = (value: number | undefined, currency: string) =>
  `${grouped(String(Math.round(value ?? 0)))} ${currency}`
