// @vitest-environment jsdom
import { mount } from '@vue/test-utils'
import { expect, test, vi } from 'vitest'
import '../../core/jsdom.stub'
import type { ChartLine } from './figures'
import ZLineChartNew from './ZLineChartNew.vue'

const drawChart = vi.hoisted(() =>
  vi.fn<(canvas: HTMLCanvasElement, chart: object) => object>(() => ({ destroy() {} })),
)
vi.mock('./drawing', () => ({ drawChart }))
vi.mock('../frame', () => ({ painted: () => Promise.resolve() }))

const line: ChartLine = { key: 'amount', label: 'Hodnota', data: [100, 110], borderColor: 'red' }
const day = (full: string) => ({ short: full, full })

test.each([
  ['lines', [{ ...line, data: [100, 120] }]],
  ['xLabels', [day('01.10.2021'), day('02.10.2021')]],
  ['currency', 'zł'],
])('the chart is drawn again with new %s', async (name, value) => {
  drawChart.mockClear()
  const props = { isLoading: false, lines: [line], xLabels: [day('01.01.2021'), day('02.01.2021')], currency: '€' }
  const chart = mount(ZLineChartNew, { props, global: { stubs: { ChartSketch: true } } })
  await expect.poll(() => drawChart).toHaveBeenCalledOnce()
  await chart.setProps({ [name]: value })
  await expect.poll(() => drawChart).toHaveBeenCalledTimes(2)
  expect(drawChart.mock.lastCall![1]).toMatchObject({ [name]: value })
})
