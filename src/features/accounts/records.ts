import type { AccountType } from './types'

export interface InvestmentAccount {
  /** Identifies the account in all addresses and requests. The account's own screen may show another number. */
  number: string
  /** Without one, the account is treated like a "longterm_investment". */
  type?: AccountType | null
  name: string
  /** The current value. */
  amount: number
  /** In per cent of the deposits. */
  profit_rate?: number | null
  /** The invitation code. */
  number_hex?: string
  /** Texts that the server has already formatted. */
  formatted: { amount: string; profit_amount?: string | null; deposit_clear: string; target_amount?: string }
}

/** The data for a picker. For invitations, a gift is also listed like an account. */
export interface PickableAccount extends Pick<InvestmentAccount, 'number' | 'name'> {
  type?: AccountType | 'gift-full-discount' | null
  formatted?: { amount: string }
}

export interface InvestmentDashboard {
  /**
   * In the order of the screen. The first account is the default everywhere. The list can be empty, and also contains the life
   * insurance, with the type "insurance".
   */
  accounts: InvestmentAccount[]
  /** In euros. `valueDeposit` is 0 or missing before the first deposit. */
  summary?: {
    valueDeposit?: number
    profitRate?: number
    formatted: { amount: string; depositClear: string; profitAmount?: string }
  }
}

export interface InvestmentAccountDetail extends InvestmentAccount {
  /** The server's internal id. Needed for gift codes. */
  id: number
  /** The currency of deposits and bank details. All other amounts are in `value_currency_code`. */
  currency_code: string
  value_currency_code?: string
  /** The number for the client to see is the first of these two that is not empty. */
  ledra_portfolio_id: string
  quillon_portfolio_id: string
  created_at: string
  value_deposit: number
  /** Cash that is not invested. */
  value_fin: number
  /** A fraction: 0.0523 means 5.23 %. */
  profit_twr: number
  /** The share of stocks, from 0 to 10. */
  strategy_ratio: number
  strategyFullName: string | null
  /** "70/30", stocks first. */
  ledraData?: { strategy?: { balance?: string } }
  years_planned?: number
  target_amount: number | null
  target_amount_probability_fulfillment: number
  target_amount_probability_is_reachable: boolean
  target_weight_visible: boolean
  onboarding: { account: { values_converted: { amount: number } } }
  /** Empty if the account has no holdings. */
  portfolio: Record<string, PortfolioGroup>
}

/** 80.31 means 80.31 %. The contents of a group depend on the type of the account. */
export interface PortfolioGroup {
  Items: PortfolioHolding[]
  /** Not for brokerage accounts. */
  Name?: string
  ProfitPct?: number
  /** For accounts in zloty in the currency of the holdings, otherwise in euros. */
  Amount?: number | string
  Weight?: { Reached?: number; Target?: number }
  Balance?: { Pct?: number }
  /** The weights for accounts in zloty. */
  WeightReached?: number
  WeightTarget?: number
}

export interface PortfolioHolding {
  /** A ticker, or the ISIN for accounts in zloty. */
  StockID?: string
  StockName: string
  MarketCurrency?: string
  MarketPrice?: number | string
  PcsWithSelling?: number | string
  /** The fee of the fund, such as "0,20". Each type of account has it in a different field. */
  MarketFee?: string
  OtherParams?: { '15'?: { ParamValue?: string } }
  other?: { '15'?: { ParamValue?: string } }
  /** Only for brokerage accounts. */
  ProfitPct?: number
  ProfitAmount?: number
  Weight?: number
  Amount?: number
  Pcs?: number
  MarketPriceAvg?: number
}

/** The summary of one account or of all accounts. They use different names for the same field. */
export interface AccountValueSummary {
  formatted: {
    amount: string
    depositClear?: string
    deposit_clear?: string
    profitAmount?: string
    profit_amount?: string | null
  }
  profitRate?: number | null
  valueDeposit?: number | string
  /** A currency symbol. */
  currencyCode?: string
}

/** Value and deposits over time, oldest first. The keys are times such as "2024-01-05 00:00:00". */
export type AccountGraphData = Record<string, { amount: number; deposit: number; profit: { pct: number } }>

/** A type of account that the firm recommends to this client. The texts are already translated. */
export interface RecommendedAccountAd {
  type: string
  headline: string
  description: string
}
