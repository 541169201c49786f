/*
 * Checks the amount formatters and `readAmount` with tables of inputs and exact results. The rows
 * concentrate on the edges: rounding, the limits for short forms, missing values and ambiguous
 * separators. One test sets the default currency, which stays set in the module afterwards. The
 * other tests don't depend on it, because they name a currency or call functions that never read
 * the default.
 */
import { expect, test } from 'vitest'
import {
  formatAmount,
  formatAmountForGraph,
  formatCurrency,
  formatFullAmount,
  formatThousands,
  readAmount,
  setCurrencySource,
} from './formats'

// A text keeps its decimals, so '250.50' ends in ",50" but the number 250.5 in ",5". The limit is
// compared before rounding: 999999.6 is below a million and appears as "1 000 000", not as "1M".
// `Math.round` takes -2.5 up to -2. An empty currency still leaves the space at the end.
test.each([
  [0, false, 'EUR', false, '0 €'],
  [1234.56, false, 'EUR', false, '1 235 €'],
  [-2.5, false, 'EUR', false, '-2 €'],
  [1234.56, true, 'EUR', false, '1 234,56 €'],
  [0.1 + 0.2, true, 'EUR', false, '0,3 €'],
  [0.1 + 0.2 - 0.3, true, 'EUR', false, '0 €'],
  [1234.5678, true, 'EUR', false, '1 234,57 €'],
  ['250.50', true, 'EUR', false, '250,50 €'],
  [250.5, true, 'EUR', false, '250,5 €'],
  ['-1234.50', true, 'CZK', false, '-1 234,50 Kč'],
  [999999.6, false, 'EUR', false, '1 000 000 €'],
  [1500000, false, 'EUR', false, '1,5M €'],
  ['2000000.00', true, 'EUR', false, '2M €'],
  [1234567, false, 'EUR', false, '1,23M €'],
  [-2500000, false, 'EUR', false, '-2,5M €'],
  [1500000, false, 'EUR', true, '1 500 000 €'],
  [2500000000, false, 'EUR', true, '2,5B €'],
  [5, false, '', false, '5 '],
  [5, false, 'HUF', false, '5 HUF'],
])('formatAmount(%s, %s, %s, %s) is "%s"', (amount, keepDecimals, currency, large, text) => {
  expect(formatAmount(amount, keepDecimals, currency, large)).toBe(text)
})

test.each([
  [1234567.5, 'EUR', '1 234 567,5 €'],
  ['-2500000000.00', 'CZK', '-2 500 000 000,00 Kč'],
  [undefined, '', '0 '],
])('formatFullAmount(%s, %s) is "%s"', (amount, currency, text) => {
  expect(formatFullAmount(amount, currency)).toBe(text)
})

// '1.000' is a group of thousands, but '0,500' starts with a zero and '1250.500' has four digits
// before the separator. Those two keep three decimals and are refused. A number first passes
// through `toFixed(2)`.
test.each([
  ['1 000,50', 1000.5],
  ['1000.5', 1000.5],
  ['1\u00A0250\u202F000', 1250000],
  [' 12, ', 12],
  ['0', 0],
  [12.5, 12.5],
  ['', undefined],
  ['abc', undefined],
  ['-5', undefined],
  ['12 €', undefined],
  ['1.000', 1000],
  ['1,250', 1250],
  ['1.250.500', 1250500],
  ['1.000,50', 1000.5],
  ['1,000.50', 1000.5],
  ['0,500', undefined],
  ['1250.500', undefined],
  [12.345, 12.35],
  [Number.NaN, undefined],
])('the typed amount "%s" is read as %s', (text, amount) => {
  expect(readAmount(text)).toBe(amount)
})

test('an amount without a currency uses that of the person whose accounts are shown', () => {
  // The default is evaluated on each call, so the new source already counts for the next line.
  setCurrencySource(() => 'CZK')
  expect(formatAmount(1000)).toBe('1 000 Kč')
})

// The unit is chosen before rounding: 999999 is divided by 1000, and 999.999 becomes "1000k". Zero
// and null give the number 0, not a text.
test.each([
  [0, 0],
  [null, 0],
  [999, '999'],
  [1500, '1,5k'],
  [999999, '1000k'],
  [2000000, '2M'],
])('formatAmountForGraph(%s) is "%s"', (amount, text) => {
  expect(formatAmountForGraph(amount)).toBe(text)
})

// GBP is not among the known currencies, so the euro sign appears. 1.005 becomes "1,01" because
// `rounded` shifts the decimal point in the text instead of multiplying.
test.each([
  [1234.5, 'EUR', 2, '1 234,50 €'],
  [1234.5, 'CZK', 0, '1 235 Kč'],
  [1234.5, 'GBP', 2, '1 234,50 €'],
  [1.005, 'HUF', 2, '1,01 Ft'],
  [-1234567, 'PLN', 0, '-1 234 567 zł'],
])('formatCurrency(%s, %s, %s) is "%s"', (amount, currency, decimals, text) => {
  expect(formatCurrency(amount, currency, decimals)).toBe(text)
})

// `parseInt` skips the space in front and stops at the currency sign. A text without a number
// counts as 0.
test.each([
  [1234567, '1 234 567 '],
  [' 1234 €', '1 234 '],
  ['none', '0 '],
])('formatThousands(%s) is "%s"', (value, text) => {
  expect(formatThousands(value)).toBe(text)
})
