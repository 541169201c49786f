export interface CurrencyOption {
  key: string
  value: string
  symbol: string
}
/** No currency is chosen: `QvfDropdown` stays empty. */
export const noCurrency: CurrencyOption = { key: '', value: '', symbol: '' }
/** The currencies of deposits and plans. */
export const CURRENCY_OPTIONS = [
  { key: 'EUR', value: 'EUR (€)', symbol: '€' },
  { key: 'CZK', value: 'CZK (Kč)', symbol: 'Kč' },
  { key: 'HUF', value: 'HUF (Ft)', symbol: 'Ft' },
  { key: 'PLN', value: 'PLN (zł)', symbol: 'zł' },
] as const

const symbols: Record<string, string> = { EUR: '€', CZK: 'Kč', USD: '$', PLN: 'zł', GBP: '£', HRK: 'kn' }
export const currencyTranslate = (code: string) => symbols[code] ?? code

const suffixes = [
  ['k', 1e3],
  ['M', 1e6],
  ['B', 1e9],
  ['T', 1e12],
  ['P', 1e15],
  ['E', 1e18],
] as const

let ownCurrency = (): string | undefined => undefined
/** Sets the default currency: that of the person whose accounts are shown. */
export const setCurrencySource = (source: () => string | undefined) => void (ownCurrency = source)

/** Empty without a currency. */
const symbolOf = (currency?: string) => (currency ? currencyTranslate(currency) : '')

/** Adds gaps between thousands: "1 234 567" */
export const grouped = (whole: string, gap = ' ') => whole.replace(/\B(?=(\d{3})+$)/g, gap)
/** Rounds half a cent up. Round sums and differences of money before you compare, show or send them. */
export const rounded = (value: number, decimals = 2) => {
  // Not `value * 100`: 1.005 would become 100.49999999999999. `toFixed` prevents texts such as "5.5e-17".
  const shifted = Number(`${Math.abs(value).toFixed(10)}e${decimals}`)
  return (Math.sign(value) * Math.round(shifted)) / 10 ** decimals
}

/** "1,23M" for 1234567.5. `from`: the smallest unit to use, such as a million. */
function shortened(value: number, from: number) {
  const [suffix, size] = suffixes.findLast(([, size]) => size >= from && size <= Math.abs(value))!
  return `${String(rounded(value / size, 2)).replace('.', ',')}${suffix}`
}

/** Shows at most two decimals. A text keeps its decimals: "250.50" becomes "250,50". */
function withDecimals(amount: number | string) {
  const text =
    typeof amount === 'string' && /^-?\d+(\.\d\d?)?$/.test(amount) ? amount : String(rounded(Number(amount), 2))
  const [whole, decimals] = text.split('.')
  return grouped(whole!) + (decimals ? `,${decimals}` : '')
}

// Five functions format amounts:
// - `formatAmount`: lists and charts of the coach, in whole units unless the decimals matter.
// - `formatFullAmount`: one amount of the coach, for example in a payment or a form.
// - `formatCurrency`: the firm's accounts and the insurance, with a fixed number of decimals.
// - `formatThousands`: plans and discounts. The screen adds the currency.
// - `formatAmountForGraph`: the scale of a chart.

/**
 * "1 235 €", and from a million on "1,23M €" (with `large`, from a billion on). `currency` is a code, or an empty text
 * for none. Without it, the client's currency is used.
 */
export function formatAmount(
  amount: number | string | null | undefined,
  keepDecimals = false,
  currency: string | undefined = ownCurrency(),
  large = false,
) {
  const value = Number(amount)
  const limit = large ? 1e9 : 1e6
  if (Math.abs(value) >= limit) return `${shortened(value, limit)} ${symbolOf(currency)}`
  return formatFullAmount(keepDecimals ? amount : Math.round(value), currency)
}

/** "1 234 567,5 €": an amount that the client must be able to read exactly. It is never shortened. */
export const formatFullAmount = (amount: number | string | null | undefined, currency = ownCurrency()) =>
  `${Number(amount) ? withDecimals(amount!) : 0} ${symbolOf(currency)}`

/**
 * Removes the separators of thousands: "1.250,50" becomes "1250,50". "1.250" is 1250, as no amount has three decimals.
 */
export const withoutThousands = (typed: string) =>
  typed.trim().replace(/^[1-9]\d{0,2}([\s.,]\d{3})+(?!\d)/, (whole) => whole.replace(/\D/g, ''))

/** Reads a typed amount: "1 000,50", "1.000,50", "1000.5". Returns undefined if the text is not an amount. */
export function readAmount(text: string | number): number | undefined {
  const typed = typeof text === 'number' ? text.toFixed(2) : withoutThousands(text)
  const plain = typed.replace(/\s/g, '').replace(',', '.')
  return /^\d+(\.\d{0,2})?$/.test(plain) ? Number(plain) : undefined
}

/** An amount next to an axis: "1,5k". */
export function formatAmountForGraph(amount: number | string | null | undefined, keepDecimals = false) {
  const value = Number(amount)
  if (!value) return 0
  if (Math.abs(value) >= 1e3) return shortened(value, 1e3)
  return keepDecimals ? withDecimals(amount!) : String(Math.round(value))
}

/** A fixed number of decimals: "1 234,50 €". `noBreak` keeps it on one line. */
export function formatCurrency(amount: number, currency = '', decimals = 2, noBreak = false) {
  const gap = noBreak ? '\u00A0' : ' '
  const [whole, part] = rounded(amount, decimals).toFixed(decimals).split('.')
  // The firm has accounts in these currencies and in euro only.
  const known = ['CZK', 'HUF', 'PLN', 'USD'].includes(currency) ? currency : 'EUR'
  const symbol = CURRENCY_OPTIONS.find(({ key }) => key === known)?.symbol ?? currencyTranslate(known)
  return `${grouped(whole!, gap)}${part ? `,${part}` : ''}${gap}${symbol}`
}

/** "1 234 567 ", with a space at the end for the currency that follows. */
export function formatThousands(value: unknown) {
  const number = typeof value === 'number' ? value : Number.parseInt(String(value), 10) || 0
  const [whole, part] = String(number).split('.')
  return `${grouped(whole!)}${part ? `.${part}` : ''} `
}
