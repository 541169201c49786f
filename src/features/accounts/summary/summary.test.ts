// @vitest-environment jsdom
import { mount } from '@vue/test-utils'
import { expect, test } from 'vitest'
import { nextTick } from 'vue'
import '../../../core/jsdom.stub'
import { setLanguage } from '../../../core/texts'
import ZLineChartNew from '../../../ui/charts/ZLineChartNew.vue'
import TrendTag from '../../../ui/money/TrendTag.vue'
import type { AccountValueSummary } from '../records'
import ASummaryData from './ASummaryData.vue'

const show = (summaryData: AccountValueSummary | null, props = {}) =>
  mount(ASummaryData, {
    props: { summaryData, ...props },
    global: { stubs: { ZLineChartNew: true, AModal: true } },
  })
const summary = (
  profitRate?: number,
  profit_amount?: string,
  valueDeposit: number | string = 100,
  amount = '1 112,50 €',
) => ({
  formatted: { amount, deposit_clear: '100,00 €', profit_amount },
  profitRate,
  valueDeposit,
})

test.each([
  ['loading', null, 'Načítavame dáta', ''],
  ['no deposit', summary(0, '0,00 €', '0', '0,00 €'), 'Čakáme na váš prvý vklad', ''],
  ['all deposits withdrawn', summary(0, '25,64 €', 0, '25,64 €'), '25,64 €', '0.00%\u00a0(+25,64 €)'],
  ['all money withdrawn', summary(0, '25,64 €', -25.64, '0,00 €'), '0,00 €', '0.00%\u00a0(+25,64 €)'],
  ['a gain', summary(2.345, '12,50 €'), '1 112,50 €', '2.35%\u00a0(+12,50 €)'],
  ['a loss', summary(-1.5, '-12,50 €'), '1 112,50 €', '-1.50%\u00a0(-12,50 €)'],
  ['a loss of a cent', summary(0, '-0,01 €'), '1 112,50 €', '0.00%\u00a0(-0,01 €)'],
  ['an unknown profit', summary(), '1 112,50 €', ''],
  ['an unknown amount of the profit', summary(5), '1 112,50 €', '5.00%'],
])('%s', (_, data, figure, profit) => {
  const block = show(data)
  expect(block.get('strong .for-readers, h2').text()).toBe(figure)
  expect(block.findAllComponents(TrendTag).map((tag) => tag.text())).toEqual(profit ? [profit] : [])
})

test('an account that was emptied without a profit does not wait for a first deposit', () => {
  const graphData = { '2021-03-01 00:00:00': { amount: 100, deposit: 100, profit: { pct: 0 } } }
  expect(show(summary(0, '0,00 €', 0, '0,00 €'), { graphData }).text()).not.toContain('Čakáme na váš prvý vklad')
})

test('the chart of the whole time starts with 0, and invalid data does not change the chart', async () => {
  const point = { amount: 110, deposit: 100, profit: { pct: 12.5 } }
  const block = show(summary(1, '1 €'), {
    graphData: { '2021-03-01 00:00:00': point, '2021-10-01 00:00:00': point },
  })
  const chart = () => block.getComponent(ZLineChartNew).props()
  const drawn = {
    lines: [
      { key: 'deposit', data: [0, 100, 100] },
      { key: 'amount', data: [0, 110, 110] },
    ],
    xLabels: [
      { short: "Feb '21", full: '28.02.2021' },
      { short: "Mar '21", full: '01.03.2021' },
      { short: "Okt '21", full: '01.10.2021' },
    ],
  }
  expect(chart()).toMatchObject(drawn)
  await block.setProps({ graphData: { '2021-03-01 00:00:00': { amount: 1, deposit: 1 } } as any })
  expect(chart()).toMatchObject(drawn)

  await block
    .findAll('button')
    .find((chip) => chip.text() === 'Mesiac')!
    .trigger('click')
  expect(block.emitted('onChartTimeframeUpdate')![0]).toEqual([
    expect.stringMatching(/^\?date\[from\]=\d{4}-\d\d-\d\d$/),
  ])
  await block.setProps({ graphData: { '2021-03-01 00:00:00': point } })
  await nextTick()
  expect(chart().xLabels).toEqual([{ short: '01.03.2021', full: '01.03.2021' }])
})

test('the months below the chart change with the language', async () => {
  const point = { amount: 110, deposit: 100, profit: { pct: 12.5 } }
  const block = show(summary(1, '1 €'), { graphData: { '2021-03-01 00:00:00': point, '2021-10-05 00:00:00': point } })
  await setLanguage('cs')
  await nextTick()
  expect(block.getComponent(ZLineChartNew).props('xLabels').at(-1)!.short).toBe("Říj '21")
  await setLanguage('sk')
})
