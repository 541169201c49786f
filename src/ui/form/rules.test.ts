import { expect, test } from 'vitest'
import { customValidators, isFilled, maxValue, minValue, required } from './rules'

test.each([
  ['hasLowercaseLetter', { passes: ['ABCd'], fails: ['ABC1', 'ABCď', '', undefined] }],
  ['hasUppercaseLetter', { passes: ['aBc'], fails: ['abc', 'Ábc', ''] }],
  ['hasSpecialCharOrNumber', { passes: ['abcDEF1', 'abc-DEF', 'abcDEFé', 'abc DEF'], fails: ['abcDEF', ''] }],
  ['checkRadio', { passes: [null, '', 1, 10], fails: [0, 2] }],
  ['greaterThanFive', { passes: [6, '7'], fails: [5, '', null, Number.NaN] }],
  [
    'giftCodeFormat',
    { passes: ['QR12-st34-UV56'], fails: ['QR12-st34-UV5', 'QR12st34UV56', 'QR12-st34-UV56 ', 'QR1ž-st34-UV56', ''] },
  ],
] as const)('%s', (name, { passes, fails }) => {
  expect(passes.filter((value) => !customValidators[name](value))).toEqual([])
  expect(fails.filter((value) => customValidators[name](value))).toEqual([])
})

test('an emptied amount counts as missing, and breaks every limit', () => {
  expect([0, false, 'a', new Date()].every(isFilled)).toBe(true)
  expect([Number.NaN, null, ' ', [], new Date('')].some(isFilled)).toBe(false)
  expect(required(Number.NaN)).toBe(false)
  expect(maxValue(9)(Number.NaN)).toBe(false)
  expect(maxValue(9)('')).toBe(true)
})

test('limits also work for typed amounts', () => {
  expect(['1 000', '1000,50', '1.000'].every(minValue(1000))).toBe(true)
  expect(['500,50', '1 000', 'abc'].some(maxValue(500))).toBe(false)
})
