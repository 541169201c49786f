import { expect, test } from 'vitest'
import { broken } from '../../../ui/form/broken-rules'
import { oipeIkeValidations, peppClientProfileValidations } from './rules'

test.each([
  ['PL', 17, 'minValue'],
  ['PL', Number.NaN, 'required,minValue'],
  ['PL', 18, ''],
  ['SK', 5, 'maxValue'],
  ['SK', 6, ''],
  ['SK', Number.NaN, 'maxValue'],
])('%s, aged %s', (country, age, rules) => {
  expect(broken(peppClientProfileValidations(age, country).user_age, age)).toBe(rules)
})

test('a Polish client of 55 may not be entitled to a pension', () => {
  expect(broken(peppClientProfileValidations(55, 'PL').pension_entitled, 1)).toBe('validate')
  expect(broken(peppClientProfileValidations(55, 'PL').pension_entitled, 0)).toBe('')
  expect(broken(peppClientProfileValidations(54, 'PL').pension_entitled, 1)).toBe('')
})

test('one of two products is enough only when the first one moves over', () => {
  expect(broken(oipeIkeValidations(1).oipe_transfer, null)).toBe('sameAs')
  expect(broken(oipeIkeValidations(1).oipe_transfer, 1)).toBe('')
  expect(broken(oipeIkeValidations(0).oipe_transfer, null)).toBe('')
})
