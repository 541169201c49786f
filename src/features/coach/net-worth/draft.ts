/*
 * Prepares a saved asset or liability for the edit form. Coded fields are looked up in their
 * tables from options, and the found options are spread over the raw row, so the form gets objects
 * where the server sent numbers. `bodyOf` later turns them back into codes.
 */
import { currencyTranslate } from '../../../core/formats'
import * as tables from './options'
import type { AssetLiability, AssetLiabilityDraft, NetWorthCurrencyOption, NetWorthOption } from './records'
import { rateOf } from './statement'

/**
 * The keys are field names of a saved item. Without a line here, a coded field would reach the
 * form as a bare number, and `bodyOf` would send null for it.
 */
const coded = {
  bank: tables.bankOptions,
  regular_investment_frequency: tables.investmentFrequencyOptions,
  subcategory_investments_and_savings: tables.subcategoryInvestmentsOptions,
  fond_type: tables.fondTypeOptions,
  subcategory_pension: tables.subcategoryPensionOptions,
  fond_type_2nd_pillar: tables.fondType2ndPillarOptions,
  dss_2nd_pillar: tables.dss2ndPillarOptions,
  fond_type_3rd_pillar: tables.fondType3rdPillarOptions,
  dss_3rd_pillar: tables.dss3rdPillarOptions,
  asset_type: tables.propertyTypeOptions,
  asset_category: tables.propertyCategoryOptions,
  movables_type: tables.movablesTypeOptions,
  leasing_type: tables.leasingOptions,
} satisfies Partial<Record<keyof AssetLiability, NetWorthOption[]>>

/**
 * Codes may be numbers or texts, so '2' finds code 2. An absent code becomes NaN, and null or ''
 * becomes 0; no table has these, so the result is undefined.
 */
const rowOf = (table: NetWorthOption[], code: unknown) => table.find((row) => row.code === Number(code))

/**
 * A currency outside the table gets an option without `code`, so the form can show its symbol
 * while the request leaves the currency out.
 */
const currencyNamed = (key: string): NetWorthCurrencyOption =>
  tables.currencyOptionOf(key) ?? { key, value: key, symbol: currencyTranslate(key) }

/**
 * Converts a saved item to the format of the form: codes become options, and amounts become numbers. If the item has no
 * currency, it gets `own`, the client's currency.
 */
export function transformRowData(row: AssetLiability, isAsset: boolean, own = 'EUR'): AssetLiabilityDraft {
  // The same code has two meanings: 4 is 'movables' for an asset and 'leasing' for a liability.
  const categories = isAsset ? tables.assetCodeCategories : tables.liabilityCodeCategories
  const options = Object.entries(coded).map(([field, table]) => [field, rowOf(table, row[field as keyof typeof coded])])
  const { due_date, limitedness_date, fixation, end_date, monthly_payment } = row
  return {
    ...row,
    ...Object.fromEntries(options),
    category: rowOf(categories, row.category),
    currency: row.currency ? tables.currencyOptionOf(row.currency) : currencyNamed(own),
    value: Number(isAsset ? row.value : row.debt),
    interest: rateOf(row),
    monthly_payment: monthly_payment && Number(monthly_payment),
    due_date: due_date || undefined,
    limitedness_date: limitedness_date || undefined,
    fixation: fixation || undefined,
    end_date: end_date || undefined,
    isAsset,
    isEdit: true,
    stepsBack: -1,
  }
}
