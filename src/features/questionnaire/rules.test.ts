import { expect, test } from 'vitest'
import { broken } from '../../ui/form/rules.stub'
import { investmentFrequencyValidations, investmentHorizonValidations } from './rules'

test.each([
  ['realty', 0, 0, 1, ''],
  ['realty', 0, 0, 10000, 'maxValue'],
  ['realty', 4, 50, 3, 'minValue'],
  ['realty', 4, 50, '', 'required'],
  ['pepp', 1, 100, '', ''],
])('the horizon of %s with limits %s and %s: %s', (type, least, most, value, rules) => {
  expect(broken(investmentHorizonValidations(type, least, most).rangeSelectedValue, value)).toBe(rules)
})

test.each([
  [Number.NaN, null, 'required', 'required'],
  [0, 0, 'required', 'required'],
  [100, null, '', ''],
  [Number.NaN, 50, '', ''],
])('a deposit of %s and %s per month', (initialInvestment, monthlyContribution, once, monthly) => {
  const answers = { initialInvestment, monthlyContribution, displayPeppAgeInput: false, peppAgeMinimalValue: 1 }
  const rules = investmentFrequencyValidations(answers)
  expect(broken(rules.initialInvestment, initialInvestment)).toBe(once)
  expect(broken(rules.monthlyContribution, monthlyContribution)).toBe(monthly)
})
