// The only module that imports the chart package. It only draws. The component handles touches.
import {
  CategoryScale,
  Chart,
  type ChartDataset,
  Filler,
  LinearScale,
  LineController,
  LineElement,
  PointElement,
} from 'chart.js'
import { toRaw } from 'vue'
import { amountTick, type AxisLabel, type ChartLine, namedPoints } from './figures'

Chart.register(CategoryScale, Filler, LinearScale, LineController, LineElement, PointElement)

interface Drawing {
  lines: ChartLine[]
  xLabels: AxisLabel[]
  currency: string
  /** Without axes. */
  nwVersion?: boolean
  onRender: () => void
  onResize: () => void
}

/** Draws short lines where the axis shows no value. */
function shortRules({ ctx, scales }: Chart) {
  ctx.fillStyle = '#5b5551'
  scales.y!.ticks.forEach((tick, i) => tick.label || ctx.fillRect(0, scales.y!.getPixelForTick(i), 10, 1))
}

export function drawChart(
  canvas: HTMLCanvasElement,
  { lines, xLabels, currency, nwVersion, onRender, onResize }: Drawing,
) {
  const style = getComputedStyle(canvas)
  const context = canvas.getContext('2d')!
  const colour = (value: string) => value.replace(/var\((.+?)\)/g, (_, token) => style.getPropertyValue(token))

  function fading(value: string) {
    context.fillStyle = colour(value)
    const top = context.fillStyle // the browser converts every notation to one like "#cbe7ff"
    const gradient = context.createLinearGradient(0, 0, 0, canvas.parentElement!.clientHeight)
    gradient.addColorStop(0, `${top}59`)
    gradient.addColorStop(0.7, `${top}00`)
    return gradient
  }

  const datasets = lines.map((line, i): ChartDataset<'line', number[]> => ({
    ...line,
    data: toRaw(line.data), // reading thousands of values through a proxy is slow
    borderColor: colour(line.borderColor),
    pointBackgroundColor: colour(line.borderColor),
    backgroundColor: line.gradientColor ? fading(line.gradientColor) : line.backgroundColor,
    order: -i, // the last line is on top
  }))
  const font = { family: style.fontFamily, size: Number.parseFloat(style.fontSize), weight: Number(style.fontWeight) }
  const labels = xLabels.map((label) => label.short)
  const longest = labels.reduce((a, b) => (b.length > a.length ? b : a), '')

  return new Chart(canvas, {
    type: 'line',
    data: { labels, datasets },
    options: {
      animation: false,
      maintainAspectRatio: false,
      events: [],
      onResize,
      layout: { autoPadding: false, padding: nwVersion ? { top: 4, bottom: 4 } : { top: font.size / 2, right: 2 } },
      elements: {
        point: { radius: labels.length > 1 ? 0 : 4, borderWidth: 0 }, // a single point needs a dot, as there is no line
        line: { borderCapStyle: 'round', borderJoinStyle: 'round' },
      },
      scales: {
        x: {
          display: !nwVersion,
          border: { display: false },
          grid: { display: false, drawTicks: false },
          ticks: {
            font,
            color: style.color,
            align: labels.length > 1 ? 'inner' : 'start',
            padding: 12,
            maxRotation: 0,
            autoSkip: false,
          },
          afterFit: (axis) => void (axis.paddingRight = 0), // so that the last label ends where the line ends
          afterBuildTicks(axis) {
            context.font = style.font
            const { width } = context.measureText(longest)
            axis.ticks = namedPoints(labels.length, axis.width, width).map((value) => ({ value }))
          },
        },
        y: {
          display: !nwVersion,
          border: { display: false, dash: [4, 4] },
          grid: { color: colour('var(--k-money-line)'), drawTicks: false },
          ticks: {
            font,
            color: style.color,
            crossAlign: 'far',
            padding: 4,
            maxTicksLimit: 7,
            callback: (value, i, ticks) => amountTick(Number(value), i, ticks.length, currency),
          },
        },
      },
    },
    plugins: [{ id: 'customYAxisTicks', beforeDraw: nwVersion ? undefined : shortRules, afterRender: onRender }],
  })
}
