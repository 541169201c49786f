import type { CurrencyOption } from '../../../core/formats'
import type { TextKey } from '../../../core/texts'
import type { Draft } from '../send-once'

/** Assets less liabilities, in the client's currency. */
export interface NetWorthDashboard {
  equity: number
  assets_sum: number
  liabilities_sum: number
  /** By category; none that is empty. */
  assets: Record<string, NetWorthCategoryGroup>
  liabilities: Record<string, NetWorthCategoryGroup>
}
/** `sum`, and one entry for each item by its id. */
export type NetWorthCategoryGroup = { sum: number } & Record<string, AssetLiability | number>

export interface NetWorthHistoryPoint {
  /** "2025-12-31 23:00:00" */
  created_at: string
  value: number
}

/** What a field of the service holds by its number. */
export interface NetWorthOption {
  code: number
  name: TextKey
}
export interface NetWorthCurrencyOption extends CurrencyOption {
  /** Absent: the client's own, for which the service has no number. */
  code?: number
}

/** One thing that the client owns or owes. `Coded` are numbers of the tables in options.ts. */
interface Fields<Coded, Currency> {
  id: number
  name: string
  category: Coded
  currency: Currency
  /** Of an asset; may come as text. */
  value?: number | string
  /** Of a liability; may come as text. */
  debt?: number | string
  /** In per cent a year. */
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

/** Categories 6 and 7 come from linked accounts and from the firm's; nobody may change them. */
export type AssetLiability = Fields<number, number | string>

/** An item while it is added or changed. Until the wizard has passed it holds its currency alone. */
export interface AssetLiabilityDraft extends Partial<Fields<NetWorthOption, NetWorthCurrencyOption>>, Draft {
  /** The amount of both kinds. */
  value?: number
  isAsset?: boolean
  isEdit?: boolean
  /** How many screens lie between the editor and where it was opened; negative. */
  stepsBack?: number
}
