import { formatCurrency } from '../../../core/formats'
import type { TextKey } from '../../../core/texts'
import type { InvestmentAccountDetail, PortfolioGroup, PortfolioHolding } from '../records'

/** One line about a holding. Money and shares stand on ink, names and pieces on paper. */
export interface PortfolioLine {
  label: TextKey
  text: string
  onInk: boolean
}
export interface PortfolioEntry {
  name: string
  profit: number
  /** First about the whole, then about each holding. */
  blocks: PortfolioLine[][]
}

type Figure = number | string | undefined
const number = (value: Figure) => Number(String(value ?? 0).replace(',', '.'))

export const percent = (value: Figure) => `${number(value).toFixed(2)}%`
/** A weight of nothing is written shorter. */
const weight = (value: Figure) => (number(value) ? percent(value) : '0.0%')
const pieces = (value: Figure) => number(value).toFixed(3)
const money = (value: Figure, currency?: string, decimals = 0) => formatCurrency(number(value), currency, decimals)

const ink = (label: TextKey, text: string): PortfolioLine => ({ label, text, onInk: true })
const paper = (label: TextKey, text: Figure): PortfolioLine => ({ label, text: String(text), onInk: false })

const ofBrokerage = (holding: PortfolioHolding): PortfolioEntry => ({
  name: holding.StockName,
  profit: holding.ProfitPct ?? 0,
  blocks: [
    [
      ink('Aktuálna váha', weight(holding.Weight)),
      ink('Hodnota', money(holding.Amount, holding.MarketCurrency)),
      ink('Zhodnotenie', percent(holding.ProfitPct)),
      ink('Zhodnotenie nom.', money(holding.ProfitAmount, holding.MarketCurrency, 2)),
    ],
    [
      paper('Ticker', holding.StockID),
      paper('Počet ks', pieces(holding.Pcs)),
      ink('Priemerná cena', money(holding.MarketPriceAvg, holding.MarketCurrency, 2)),
      ink('Akt. cena / ks', money(holding.MarketPrice, holding.MarketCurrency, 2)),
      ink('Poplatok fondu', `${holding.OtherParams?.['15']?.ParamValue ?? '0.00'}%`),
    ],
  ],
})

const ofZloty = (group: PortfolioGroup, { target_weight_visible, value_currency_code }: InvestmentAccountDetail) => ({
  name: group.Name ?? '',
  profit: group.ProfitPct ?? 0,
  blocks: [
    [
      ink('quillon_current_weight', weight(group.WeightReached)),
      ...(target_weight_visible ? [ink('quillon_target_weight', weight(group.WeightTarget))] : []),
      ink('quillon_portfolio_value', money(group.Amount, group.Items[0]?.MarketCurrency ?? value_currency_code)),
      ink('quillon_appreciation', percent(group.ProfitPct)),
    ],
    ...group.Items.map((holding) => [
      paper('quillon_holdings', holding.StockName),
      paper('quillon_isin', holding.StockID),
      paper('quillon_number_of_pcs', pieces(holding.PcsWithSelling)),
      ink('quillon_current_price_for_pc', money(holding.MarketPrice, holding.MarketCurrency)),
      ink('quillon_fond_fee', percent(holding.MarketFee)),
    ]),
  ],
})

/** A line for each value that is there and not 0. */
const known = (...lines: [value: Figure, line: PortfolioLine][]) =>
  lines.flatMap(([value, line]) => (value && value !== '0' ? [line] : []))

const ofOthers = (group: PortfolioGroup, { target_weight_visible }: InvestmentAccountDetail) => ({
  name: group.Name ?? '',
  profit: group.ProfitPct ?? 0,
  blocks: [
    known(
      [group.Weight?.Reached, ink('Aktuálna váha', weight(group.Weight?.Reached))],
      [target_weight_visible ? group.Weight?.Target : 0, ink('Cieľová váha', weight(group.Weight?.Target))],
      [group.Amount, ink('Hodnota', money(group.Amount))],
      [group.Balance?.Pct, ink('Zhodnotenie', percent(group.Balance?.Pct))],
    ),
    ...group.Items.map(({ StockID, PcsWithSelling, MarketPrice, MarketCurrency, other }) => {
      const fee = other?.['15']?.ParamValue
      return known(
        [StockID, paper('Ticker', StockID)],
        [PcsWithSelling, paper('Počet ks', PcsWithSelling)],
        [MarketCurrency && MarketPrice, ink('Akt. cena / ks', money(MarketPrice, MarketCurrency))],
        [fee, ink('Poplatok fondu', percent(fee))],
      )
    }),
  ],
})

/** What an account holds: one entry for each holding of a brokerage account, else one for each group. */
export function portfolioEntries(account: InvestmentAccountDetail): PortfolioEntry[] {
  const groups = Object.values(account.portfolio)
  if (account.type === 'brokerage') return groups.flatMap(({ Items }) => Items).map(ofBrokerage)
  return groups.map((group) => (account.type.startsWith('zloty') ? ofZloty : ofOthers)(group, account))
}
