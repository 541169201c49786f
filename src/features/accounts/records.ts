export type AccountType =
  | 'annuity'
  | 'brokerage'
  | 'children'
  | 'quillon'
  | 'expensive_buy'
  | 'financial_reserve'
  | 'insurance'
  | 'intelligent_wallet'
  | 'longterm_investment'
  | 'pension'
  | 'pepp'
  | 'realty'
  | 'smart_deposit'
  | 'tbsz'
  | 'wallet'
  | 'zloty_bond_portfolio'
  | 'zloty_portfolio'

export interface InvestmentAccount {
  /** The account's key in every route and request. */
  number: string
  type: AccountType
  name: string
  /** Current value; above 0 it holds money. */
  amount: number
  /** Per cent of the deposits. */
  profit_rate: number
  /** The invitation code. */
  number_hex: string
  /** Texts that the service has made ready to show. */
  formatted: { amount: string; profit_amount: string; deposit_clear: string; target_amount?: string }
}

/** What a picker must know. Invitations list a gift among the accounts. */
export interface PickableAccount extends Pick<InvestmentAccount, 'number' | 'name'> {
  type: AccountType | 'gift-full-discount'
  formatted?: { amount: string }
}

export interface InvestmentDashboard {
  /** In display order; the first is the default everywhere. */
  accounts: InvestmentAccount[]
  /** In euro. `valueDeposit` 0: nothing paid in yet. */
  summary: {
    valueDeposit: number
    profitRate: number
    formatted: { amount: string; depositClear: string; profitAmount: string }
  }
}

export interface InvestmentAccountDetail extends InvestmentAccount {
  /** The service's own id; gift codes are applied to it. */
  id: number
  /** Of deposits and payment details; `value_currency_code` is that of every figure. */
  currency_code: string
  value_currency_code: string
  /** The number shown to people: the first that is not empty. */
  ledra_portfolio_id: string
  quillon_portfolio_id: string
  created_at: string
  value_deposit: number
  /** Cash that is not invested. */
  value_fin: number
  /** A fraction: 0.0523 is 5.23 %. */
  profit_twr: number
  /** Share of stocks in tenths. */
  strategy_ratio: number
  strategyFullName: string | null
  /** "70/30", stocks first. */
  ledraData: { strategy: { balance: string } }
  years_planned: number
  target_amount: number | null
  target_amount_probability_fulfillment: number
  target_amount_probability_is_reachable: boolean
  target_weight_visible: boolean
  onboarding: { account: { values_converted: { amount: number } } }
  /** Empty while nothing is held. */
  portfolio: Record<string, PortfolioGroup>
}

/** Percentages are numbers: 80.31 is 80.31 %. What a group holds depends on the account's type. */
export interface PortfolioGroup {
  Items: PortfolioHolding[]
  /** All but brokerage. */
  Name?: string
  ProfitPct?: number
  /** In the currency of its holdings for accounts in zloty, else in euro. */
  Amount?: number | string
  Weight?: { Reached?: number; Target?: number }
  Balance?: { Pct?: number }
  /** Accounts in zloty have their weights here. */
  WeightReached?: number
  WeightTarget?: number
}

export interface PortfolioHolding {
  /** A ticker; the ISIN for accounts in zloty. */
  StockID: string
  StockName: string
  MarketCurrency?: string
  MarketPrice?: number | string
  PcsWithSelling?: number | string
  /** The fund's fee: "0,20". Each type of account has it in another place. */
  MarketFee?: string
  OtherParams?: { '15'?: { ParamValue?: string } }
  other?: { '15'?: { ParamValue?: string } }
  /** Brokerage only. */
  ProfitPct?: number
  ProfitAmount?: number
  Weight?: number
  Amount?: number
  Pcs?: number
  MarketPriceAvg?: number
}

/** What the money block shows of one account or of all; both write their texts' names in their own way. */
export interface AccountValueSummary {
  formatted: {
    amount: string
    depositClear?: string
    deposit_clear?: string
    profitAmount?: string
    profit_amount?: string
  }
  profitRate?: number
  valueDeposit?: number | string
  /** A symbol. */
  currencyCode?: string
}

/** Value and deposits over time: the members are named "2024-01-05 00:00:00", the oldest comes first. */
export type AccountGraphData = Record<string, { amount: number; deposit: number; profit: { pct: number } }>

/** A kind of account that the firm recommends to this client; the texts are ready to show. */
export interface RecommendedAccountAd {
  type: string
  headline: string
  description: string
}
