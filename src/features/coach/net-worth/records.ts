import type { CurrencyOption } from '../../../core/formats'
import type { TextKey } from '../../../core/texts'
import type { Draft } from '../send-once'

/** `equity` is assets minus liabilities. All amounts are in the client's currency. */
export interface NetWorthDashboard {
  equity: number
  assets_sum: number
  liabilities_sum: number
  /** By category. Empty categories are left out. */
  assets: Record<string, NetWorthCategoryGroup>
  liabilities: Record<string, NetWorthCategoryGroup>
}
/** `sum`, and the items by their id. */
export type NetWorthCategoryGroup = { sum: number } & Record<string, AssetLiability | number>

export interface NetWorthHistoryPoint {
  /** "2025-12-31 23:00:00" */
  created_at: string
  value: number
}

/** The name for a code of the server. */
export interface NetWorthOption {
  code: number
  name: TextKey
}
export interface NetWorthCurrencyOption extends CurrencyOption {
  /** Absent if the server has no number for the client's currency. */
  code?: number
}

/** An asset or a liability. Fields of the type `Coded` contain codes from the tables in options.ts. */
interface Fields<Coded, Currency> {
  id: number
  name?: string
  category: Coded
  /** Absent if the server has no number for the client's currency. */
  currency?: Currency
  /** Only for assets. Can be text. */
  value?: number | string
  /** Only for liabilities. Can be text. */
  debt?: number | string
  /** In per cent per year. Read it with `rateOf`. */
  interest?: string | number
  bank?: Coded
  /** "2045-05-01" */
  due_date?: string

  subcategory_investments_and_savings?: Coded
  fond_type?: Coded
  regular_investment?: boolean
  regular_investment_amount?: string | number
  regular_investment_frequency?: Coded
  /** "2026-08-30 00:00:00" */
  limitedness_date?: string
  subcategory_pension?: Coded
  fond_type_2nd_pillar?: Coded
  dss_2nd_pillar?: Coded
  fond_type_3rd_pillar?: Coded
  dss_3rd_pillar?: Coded
  asset_type?: Coded
  asset_category?: Coded
  movables_type?: Coded

  fixation?: string
  monthly_payment?: number | string
  leasing_type?: Coded
  leasing_company?: string
  end_date?: string
}

/**
 * Categories 6 and 7 are linked accounts and accounts at the firm. They can't be changed. Fields without a value are absent
 * or null.
 */
export type AssetLiability = OrNull<Fields<number, number | string>>
type OrNull<T> = { [Key in keyof T]: undefined extends T[Key] ? T[Key] | null : T[Key] }

/** An item in the form. Before a category is chosen, it has only a currency. */
export interface AssetLiabilityDraft extends Partial<Fields<NetWorthOption, NetWorthCurrencyOption>>, Draft {
  /** The amount of an asset or a liability. */
  value?: number
  isAsset?: boolean
  isEdit?: boolean
  /** How many screens to go back from the form to the screen that opened it. A negative number. */
  stepsBack?: number
}
