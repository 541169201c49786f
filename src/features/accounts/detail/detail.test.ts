// @vitest-environment jsdom
import { mount } from '@vue/test-utils'
import { afterEach, expect, test, vi } from 'vitest'
import type { InvestmentAccountDetail, PortfolioGroup } from '../records'
import AAccountDetailInfo from './AAccountDetailInfo.vue'
import AAccountDetailStrategy from './AAccountDetailStrategy.vue'
import { portfolioEntries } from './portfolio'
import { currentSplit, horizonPercent, targetPercent } from './strategy'

const account = (members: object) =>
  ({ type: 'pension', portfolio: {}, value_currency_code: 'PLN', ...members }) as InvestmentAccountDetail
afterEach(() => void vi.useRealTimers())

/** Each line as "label: text", grouped by blocks. */
const written = (members: object, ...groups: Partial<PortfolioGroup>[]) =>
  portfolioEntries(account({ portfolio: { ...groups }, ...members })).map(({ name, blocks }) => [
    name,
    ...blocks.map((lines) => lines.map(({ label, text }) => `${label}: ${text}`).join('; ')),
  ])

test('a brokerage account lists the holdings of all groups', () => {
  const holding = (StockName: string) => ({ StockName, StockID: StockName[0]!, MarketCurrency: 'USD' })
  const full = { ...holding('Apple'), Weight: 0, Amount: 1234.5, ProfitPct: 4.1, ProfitAmount: -3, Pcs: 2 }
  const entries = written({ type: 'brokerage' }, { Items: [full, holding('Boeing')] }, { Items: [holding('Coca')] })
  expect(entries.map(([name]) => name)).toEqual(['Apple', 'Boeing', 'Coca'])
  expect(entries[0]!.slice(1)).toEqual([
    'Aktuálna váha: 0.0%; Hodnota: 1 235 $; Zhodnotenie: 4.10%; Zhodnotenie nom.: -3,00 $',
    'Ticker: A; Počet ks: 2.000; Priemerná cena: 0,00 $; Akt. cena / ks: 0,00 $; Poplatok fondu: 0.00%',
  ])
})

test('an account in zloty shows fees with a comma, and has a currency even without holdings', () => {
  const held = { StockName: 'Akcje', StockID: 'PL1', PcsWithSelling: '3', MarketPrice: '99.6', MarketFee: '0,35' }
  const group = { Name: 'Akcie', ProfitPct: -1, WeightReached: 60, WeightTarget: 50, Amount: '1500' }
  expect(
    written(
      { type: 'zloty_portfolio' },
      { ...group, Items: [{ ...held, MarketCurrency: 'CZK' }] },
      { ...group, Items: [] },
    ),
  ).toEqual([
    [
      'Akcie',
      'quillon_current_weight: 60.00%; quillon_portfolio_value: 1 500 Kč; quillon_appreciation: -1.00%',
      'quillon_holdings: Akcje; quillon_isin: PL1; quillon_number_of_pcs: 3.000; quillon_current_price_for_pc: 100 Kč; quillon_fond_fee: 0.35%',
    ],
    ['Akcie', 'quillon_current_weight: 60.00%; quillon_portfolio_value: 1 500 zł; quillon_appreciation: -1.00%'],
  ])
})

test('other accounts leave out values that are missing or 0, and hidden target weights', () => {
  const Items = [
    {
      StockID: 'KWEQ',
      StockName: '',
      PcsWithSelling: 48.863,
      MarketPrice: 118.4,
      other: { 15: { ParamValue: '0,20' } },
    },
  ]
  const group = { Name: 'Akcie', Weight: { Reached: 80.3, Target: 80 }, Amount: 0, Items }
  expect(written({}, group)).toEqual([
    ['Akcie', 'Aktuálna váha: 80.30%', 'Ticker: KWEQ; Počet ks: 48.863; Poplatok fondu: 0.20%'],
  ])
  expect(written({ target_weight_visible: true }, group)[0]![1]).toContain('Cieľová váha: 80.00%')
})

test('the strategy is the current one, or the planned one if the account has no holdings', () => {
  const plan = { strategy_ratio: 7, ledraData: { strategy: { balance: '60/40' } } }
  expect(currentSplit(account({ ...plan, portfolio: { stocks: {} } }))).toEqual([60, 40])
  expect(currentSplit(account(plan))).toEqual([70, 30])
})

test('the progress of the planned time and the target amount', () => {
  vi.useFakeTimers({ now: new Date(2026, 6, 15) })
  const after = (created_at: string, years_planned: number) => horizonPercent(account({ created_at, years_planned }))
  expect([after('2024-01-15 00:00:00', 5), after('2024-01-15 00:00:00', 2), after('2026-07-14 00:00:00', 0)]).toEqual([
    50, 100, 100,
  ])
  const reached = (amount: number, target_amount: number | null) => targetPercent(account({ amount, target_amount }))
  expect([reached(200, 800), reached(960, 800), reached(5, null)]).toEqual([25, 100, 0])
})

test.each([
  [20, true],
  [0, false],
])('an account that is planned for %d years shows its horizon: %s', (years_planned, isShown) => {
  const accountDetail = account({ strategy_ratio: 7, years_planned, formatted: {} })
  const strategy = mount(AAccountDetailStrategy, { props: { accountDetail } })
  expect(strategy.text().includes('Investičný horizont')).toBe(isShown)
})

test('an account without a return shows a dash instead', () => {
  const props = { account: account({ type: null, formatted: {} }) }
  const info = mount(AAccountDetailInfo, { props, global: { stubs: { AModal: true } } })
  expect(info.findAll('b').map((figure) => figure.text())).toEqual(['-', '-'])
})

test.each([
  ['pension', 0.12345, '12.35 %'],
  ['pension', 0.1, '10 %'],
  ['pension', -0.004, '-0.4 %'],
  ['pension', -0.00004, '0 %'],
  ['brokerage', 0.1, undefined],
])('the time-weighted return of %s %d', async (type, profit_twr, text) => {
  const info = mount(AAccountDetailInfo, {
    props: { account: account({ type, profit_twr, profit_rate: 5.5, formatted: { profit_amount: '12,50 €' } }) },
    global: { stubs: { AModal: true } },
  })
  const measure = () => info.get('b')
  expect(measure().text()).toBe('5.5 %')
  const open = info.find('[aria-expanded]')
  expect(open.exists()).toBe(text !== undefined)
  if (!text) return
  await open.trigger('click')
  await info
    .findAll('button')
    .find((button) => button.text() === 'Časovo vážený výnos')!
    .trigger('click')
  expect(measure().text()).toBe(text)
})
