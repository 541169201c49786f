import type { ChartDataset } from 'chart.js'
import { currencyTranslate, formatAmount, formatAmountForGraph } from '../../core/formats'
import type { TextKey } from '../../core/texts'

/** One line, with any setting of the chart package. Colours may be tokens: "var(--k-value)". */
export interface ChartLine extends Omit<ChartDataset<'line', number[]>, 'label' | 'borderColor'> {
  key: string
  label: TextKey
  borderColor: string
  /** The area below the line fades from this opaque colour. */
  gradientColor?: string
}
/** The texts for one value: on the axis, and in the tooltip. */
export interface AxisLabel {
  short: string
  full: string
}

/** The text of a tick on the axis. Only the first, the middle and the last one have a text. */
export function amountTick(value: number, i: number, count: number, currency: string) {
  if (i !== 0 && i !== Math.floor(count / 2) && i !== count - 1) return ''
  // with a decimal point, like the rates next to the chart
  return `${String(formatAmountForGraph(value)).replace(',', '.')} ${currencyTranslate(currency)}`
}

/**
 * The points that get a label on the axis: up to four that are evenly distributed, or fewer if the labels would be too
 * close. The last point always gets one. `axis` and `label`: their widths.
 */
export function namedPoints(count: number, axis: number, label: number) {
  const width = label + 8 // with the space to the next label
  for (let named = Math.min(count, 4); named > 1; named--) {
    const step = (count - 1) / (named - 1)
    const points = Array.from({ length: named }, (_, i) => Math.round(count - 1 - i * step)).reverse()
    // The outer labels are inside the axis, the others are centred at their points.
    const starts = points.map((point) => Math.min(Math.max((point / (count - 1)) * axis - width / 2, 0), axis - width))
    if (starts.every((start, i) => i === 0 || start - starts[i - 1]! >= width)) return points
  }
  return [count - 1]
}

/** The index of the point nearest to a touch at `x`. */
export function nearestPoint(x: number, area: { left: number; width: number }, count: number) {
  const nearest = Math.round(((x - area.left) / area.width) * (count - 1))
  return Math.max(0, Math.min(count - 1, nearest))
}

/** The amount of a line at a point, or an empty text if it has no value there. */
export const amountAt = ({ data }: ChartLine, i: number, currency: string, keepDecimals = false) =>
  data[i] == null ? '' : formatAmount(data[i], keepDecimals, currency)

/**
 * The position of the tooltip: above the chart, or at the top of the screen if there is no space above the chart. The
 * look "column" is on the chart itself, at the side away from the touch at `x`.
 */
export function tooltipPlace(look: 'row' | 'column' | 'nw', chart: DOMRect, x: number) {
  const { left, right, top, width } = chart
  const app = document.body.getBoundingClientRect() // narrower than a wide window
  const above = { row: '2.625rem + 40px', column: '0px', nw: '88px' }[look] // a row is two lines high
  const inset = { row: -8, column: 0, nw: 0.04 * width }[look]
  const end = look === 'row' ? left - app.left : app.right - right // a row is as far from both edges of the screen
  return {
    top: `max(${top}px - (${above}), var(--ion-safe-area-top, 0px) + 8px)`,
    left: look === 'column' && x < width / 2 ? 'auto' : `${left - app.left + inset}px`,
    right: look === 'column' && x >= width / 2 ? 'auto' : `${end + inset}px`,
  }
}
