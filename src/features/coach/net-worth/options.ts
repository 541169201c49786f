/*
 * Holds the server's numeric codes with their names and looks. `options` builds the lists for the
 * form in ascending order of code, since that is how integer keys of an object are read. A name is
 * the text key that `optionText` shows, and for categories and some kinds also the key of their
 * fields in the form, so a renamed one must be changed there too. The cards are separate: `cardOf`
 * finds them by title, not by code.
 */
import { t, type TextKey } from '../../../core/texts'
import type { IconName } from './pictures'
import type { NetWorthCurrencyOption, NetWorthOption } from './records'

/** The names for the server's codes. */
const options = (names: Record<number, TextKey>) =>
  Object.entries(names).map(([code, name]): NetWorthOption => ({ code: Number(code), name }))

/**
 * `currencyOptionOf` accepts numbers as texts, too: '2' and 2 both find CZK, while 'CZK' becomes
 * NaN as a number and matches by `key`.
 */
export const currencyOptions: NetWorthCurrencyOption[] = [
  { code: 1, key: 'EUR', value: 'EUR (€)', symbol: '€' },
  { code: 2, key: 'CZK', value: 'CZK (Kč)', symbol: 'Kč' },
  { code: 3, key: 'USD', value: 'USD ($)', symbol: '$' },
  { code: 4, key: 'PLN', value: 'PLN (zł)', symbol: 'zł' },
]

/** Finds a currency by the server's number, or by a code such as "CZK". */
export const currencyOptionOf = (currency: number | string) =>
  currencyOptions.find(({ code, key }) => code === Number(currency) || key === currency)

/** The name, icon and colour of a category. Categories that the server adds by itself have a card, too. */
export interface NetWorthCategoryCard {
  /**
   * Unique only within one list: 1 is 'investments_and_savings' for assets and 'mortgage' for
   * liabilities.
   */
  id: number
  /** "kelvo" is translated only in the texts for the server's keys. */
  title: TextKey | 'kelvo'
  iconName: IconName
  color: string
  /** The background is dark, so the icon is white. */
  isDark?: boolean
}
const card = (id: number, title: NetWorthCategoryCard['title'], iconName: IconName, color: string, isDark?: boolean) =>
  ({ id, title, iconName, color, isDark }) satisfies NetWorthCategoryCard
/**
 * The ids 5 to 7 have no entry in `assetCodeCategories`, so `transformRowData` finds no category
 * for them. 'crypto' is also the name of a subcategory: `cardOf('crypto',
 * 'investments_and_savings')` gives its own card, while 'podielove_fondy' with the same category
 * falls back to the card with the icon 'savings'.
 */
export const assetCategories = [
  card(1, 'investments_and_savings', 'savings', '#1B1464', true),
  card(2, 'pension', 'retirement', '#A3CB38'),
  card(3, 'property', 'house-active', '#12CBC4'),
  card(4, 'movables', 'car', '#009432'),
  card(5, 'crypto', 'other', '#ef3d84'),
  card(6, 'pfm_products', 'bank', '#f59465'),
  card(7, 'kelvo', 'kelvo', '#0080F7'),
]
export const liabilityCategories = [
  card(1, 'mortgage', 'hand-percent', '#EE5A24'),
  card(2, 'consumer_loans', 'shoping', '#EA2027'),
  card(3, 'credit_cards', 'credit-card', '#FFC312'),
  card(4, 'leasing', 'car', '#6F1E51', true),
  card(5, 'other_category', 'opportunity', '#1B1464', true),
  card(6, 'pfm_products', 'bank', '#f59465'),
]

/**
 * Assets come first, so 'pfm_products' finds the asset card. The liability card has the same icon
 * and colour.
 */
const cards = [...assetCategories, ...liabilityCategories]
/** The card of a category. A subcategory without its own card uses the one of its category. */
export const cardOf = (name?: string, category?: string) =>
  cards.find(({ title }) => title === name) ?? cards.find(({ title }) => title === category)

/** The names of leasing types are adjectives, so the noun is added. */
export const optionText = ({ name }: NetWorthOption, category?: string) =>
  category === 'leasing' ? `${t(name)} ${t('leasing').toLowerCase()}` : t(name)

/**
 * The codes run from 1 without a gap, so `assetCodeCategories[3]` is code 4, 'movables'.
 */
export const assetCodeCategories = options({ 1: 'investments_and_savings', 2: 'pension', 3: 'property', 4: 'movables' })
export const liabilityCodeCategories = options({
  1: 'mortgage',
  2: 'consumer_loans',
  3: 'credit_cards',
  4: 'leasing',
  5: 'other_category',
})

export const subcategoryInvestmentsOptions = options({
  1: 'podielove_fondy',
  2: 'dlhopisy_zmenky',
  3: 'cenne_papiere',
  4: 'stavebne_sporenie',
  5: 'terminovany_vklad',
  6: 'crypto',
})
/**
 * There is no code 5, so the index of the last entry is not its code minus one, and a saved 5
 * gives no option.
 */
export const fondTypeOptions = options({
  1: 'akciovy_fond',
  2: 'dlhopisovy_fond',
  3: 'zmiesany_fond',
  4: 'realitny_fond',
  6: 'iny_fond',
})
export const subcategoryPensionOptions = options({ 1: '2nd_pillar', 2: '3nd_pillar', 3: 'pepp', 4: 'others' })
export const fondType2ndPillarOptions = options({ 1: 'indexovy', 2: 'akciovy', 3: 'zmiesany', 4: 'dlhopisovy' })
/**
 * Codes 1 to 4 come from the list of the second pillar, so a change there also changes this list.
 */
export const fondType3rdPillarOptions = [...fondType2ndPillarOptions, ...options({ 5: 'vyplatny' })]
/**
 * The two pillars number their companies separately: the name with code 4 here has code 1 in the
 * list of the third pillar.
 */
export const dss2ndPillarOptions = options({ 1: 'allianz', 2: '365_life', 3: 'nn', 4: 'uniqa', 5: 'vub_generali' })
export const dss3rdPillarOptions = options({ 1: 'uniqa', 2: 'nn_tatry_sympatia', 3: 'stabilita', 4: 'tatra_banka' })
export const propertyTypeOptions = options({ 1: 'vlastne_byvanie', 2: 'investicna_nehnutelnost' })
/**
 * Saved items hold these numbers, so a new entry needs an unused number. A renumbered entry would
 * give saved items another name.
 */
export const propertyCategoryOptions = options({
  1: 'byt_garsonka',
  2: 'byt_dvojgarsonka',
  3: 'byt_1_izbovy_byt',
  4: 'byt_2_izbovy_byt',
  5: 'byt_3_izbovy_byt',
  6: 'byt_4_izbovy_byt',
  7: 'byt_5plus_izbovy_byt',
  8: 'byt_mezonet',
  9: 'byt_apartman',
  10: 'dom_rodinny_dom',
  11: 'dom_rodinná_vila',
  12: 'dom_zrubovy_dom',
  13: 'dom_bungalov',
  14: 'dom_vidiecky_dom',
  15: 'pozemok_pozemok_pre_rodinne_domy',
  16: 'pozemok_rekreacny_pozemok',
  17: 'pozemok_zahrada',
  18: 'pozemok_orna_poda',
  19: 'rekreacna_nehnutelnost_chata_drevenica_zrub',
  20: 'rekreacna_nehnutelnost_chalupa',
  21: 'rekreacna_nehnutelnost_zahradna_chatka',
  22: 'garaz',
  23: 'ine_property',
})
export const movablesTypeOptions = options({ 1: 'auto', 2: 'ine_movable' })
export const leasingOptions = options({ 1: 'financny', 2: 'operativny', 3: 'spatny' })
export const investmentFrequencyOptions = options({ 1: 'mesacne', 2: 'kvartalne', 3: 'rocne', 4: 'ine_frequency' })
/**
 * Code 1 is also what `bodyOf` sends for a liability without a lender field.
 */
export const bankOptions = options({
  1: 'tatrabanka',
  2: '365_bank',
  3: 'slsp',
  4: 'csob',
  5: 'postova_banka',
  6: 'prima_banka',
  7: 'raiffeisen_bank',
  8: 'vub_banka',
  9: 'visa',
  10: 'mastercard',
  11: 'american_express',
  12: 'ine_bank',
})
