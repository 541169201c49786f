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
/** One for each value: on the axis, and where a finger points. */
export interface AxisLabel {
  short: string
  full: string
}

/** The first, the middle and the last tick name their value. */
export function amountTick(value: number, i: number, count: number, currency: string) {
  if (i !== 0 && i !== Math.floor(count / 2) && i !== count - 1) return ''
  // with a decimal point, as the rates beside the chart have it
  return `${String(formatAmountForGraph(value)).replace(',', '.')} ${currencyTranslate(currency)}`
}

/** The points that the axis names, as many as there is room for: spread evenly back from the last to the first. */
export function namedPoints(count: number, room: number) {
  const named = Math.max(1, Math.min(count, room))
  const step = (count - 1) / Math.max(1, named - 1)
  return Array.from({ length: named }, (_, i) => Math.round(count - 1 - i * step)).reverse()
}

/** The point nearest to a finger at `x`. */
export function nearestPoint(x: number, area: { left: number; width: number }, count: number) {
  const nearest = Math.round(((x - area.left) / area.width) * (count - 1))
  return Math.max(0, Math.min(count - 1, nearest))
}

/** What a line says at a point; nothing where it has none. */
export const amountAt = ({ data }: ChartLine, i: number, currency: string, keepDecimals = false) =>
  data[i] == null ? '' : formatAmount(data[i], keepDecimals, currency)

/**
 * Where the box with the touched values stands on the screen: above the chart, or at the screen's upper edge when the
 * chart is scrolled up there. A column stands on the chart, away from the finger at `x`.
 */
export function tooltipPlace(look: 'row' | 'column' | 'nw', chart: DOMRect, x: number) {
  const { left, right, top, width } = chart
  const app = document.body.getBoundingClientRect() // narrower than a wide window
  const above = { row: '2.625rem + 40px', column: '0px', nw: '88px' }[look] // a row is two lines high
  const inset = { row: -8, column: 0, nw: 0.04 * width }[look]
  return {
    top: `max(${top}px - (${above}), var(--ion-safe-area-top, 0px) + 8px)`,
    left: look === 'column' && x < width / 2 ? 'auto' : `${left - app.left + inset}px`,
    right: look === 'column' && x >= width / 2 ? 'auto' : `${app.right - right + inset}px`,
  }
}
