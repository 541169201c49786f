import { expect, test } from 'vitest'
import { broken } from '../../../ui/form/rules.stub'
import { oipeIkeValidations, peppClientProfileValidations } from './rules'

test.each([
  ['PL', 17, 'minValue'],
  ['PL', Number.NaN, 'required,minValue'],
  ['PL', 18, ''],
  ['SK', 5, 'maxValue'],
  ['SK', 6, ''],
  ['SK', Number.NaN, 'maxValue'],
])('a client in %s, aged %s', (country, age, rules) => {
  expect(broken(peppClientProfileValidations(age, country).user_age, age)).toBe(rules)
})

test('a client of 55 in Poland must not have a pension yet', () => {
  expect(broken(peppClientProfileValidations(55, 'PL').pension_entitled, 1)).toBe('validate')
  expect(broken(peppClientProfileValidations(55, 'PL').pension_entitled, 0)).toBe('')
  expect(broken(peppClientProfileValidations(54, 'PL').pension_entitled, 1)).toBe('')
})

test('a client who already has such an account must transfer it', () => {
  expect(broken(oipeIkeValidations(1).oipe_transfer, null)).toBe('required,sameAs')
  expect(broken(oipeIkeValidations(1).oipe_transfer, 0)).toBe('sameAs')
  expect(broken(oipeIkeValidations(1).oipe_transfer, 1)).toBe('')
  expect(broken(oipeIkeValidations(0).oipe_transfer, null)).toBe('')
})
