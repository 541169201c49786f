import { describe, expect, test } from 'vitest'
import { broken } from '../../ui/form/rules.stub'
import type { Place } from './fields'
import { personalDataForm } from './refill'
import { personalDataValidations } from './rules'

const rulesOf = (answers: object = {}, place: Place = 'onboarding') =>
  personalDataValidations({ ...personalDataForm(), ...answers }, place) as Record<string, object>

describe('national personal number', () => {
  test.each([
    ['SK', '8557141234', ''],
    ['SK', '520714123', ''],
    ['SK', '855714/1234', ''],
    ['SK', '855714/12345', 'maxLength'],
    ['SK', '85571412', 'minLength'],
    ['SK', '8557141234A', 'allowAlphaNum,maxLength'],
    ['SK', '', 'required'],
    ['CZ', '7103192745', ''],
    ['CZ', '710319/2745', ''],
    ['CZ', '', 'required'],
    ['PL', '85021412345', ''],
    ['PL', '', 'required'],
    ['HR', '33392005961', ''],
    ['HR', '33', 'minLength'],
    ['IT', 'RSSMRA85T10A562S', ''],
    ['EE', '38001085718'.repeat(5), 'maxLength'],
    ['HU', '', ''],
    ['DE', '', ''],
    ['DE', 'T-220001293', ''],
  ])('nationality %s, number "%s": broken rules "%s"', (nationality, number, rules) => {
    expect(broken(rulesOf({ nationality }).personalIdentNumber, number)).toBe(rules)
  })
})

describe('tax number', () => {
  test.each([
    ['SK', true, '2120045678', ''],
    ['SK', true, '', 'required'],
    ['SK', false, '', ''],
    ['SK', false, '21200', ''],
    ['SK', true, 'SK2120045678', 'maxLength'],
    ['CZ', true, 'CZ7103192745', ''],
    ['CZ', true, '710319274', 'minLength'],
    ['HU', false, '8071592153', ''],
    ['HU', false, '', 'required'],
    ['HU', false, '807159215', 'minLength'],
    ['HU', false, '80715921530', 'maxLength'],
    ['PL', true, '1234563218', ''],
    ['AT', true, '931', 'minLength'],
    ['AT', true, '93-173/6581', ''],
  ])('%s, assigned: %s, number "%s": broken rules "%s"', (wherePayTaxes, haveTIN, number, rules) => {
    expect(broken(rulesOf({ wherePayTaxes, haveTIN }).valueTIN, number)).toBe(rules)
  })
})

test.each<[string, Record<string, unknown>, string, unknown, string]>([
  ['phone', {}, 'phoneNumber', '905123456', ''],
  ['short phone', {}, 'phoneNumber', '9051', 'minLength'],
  ['phone with a letter', {}, 'phoneNumber', '90512345o', 'numeric'],
  ['no phone', {}, 'phoneNumber', '', 'required'],
  ['birth name of a Hungarian', { nationality: 'HU' }, 'birth_name', '', 'required'],
  ['birth name of a Slovak', {}, 'birth_name', '', ''],
  ['reason for taxes at home', {}, 'reason', '', ''],
  ['reason for taxes abroad', { wherePayTaxes: 'CZ' }, 'reason', '', 'required'],
  ['second address, not wanted', {}, 'diffCity', '', ''],
  ['second address, wanted', { diffCorrespAdress: true }, 'diffCity', '', 'required'],
  ['long street, not wanted', {}, 'diffStreetName', 'x'.repeat(51), ''],
  ['document', {}, 'idNumber', 'HK123456', ''],
  ['document with a space', {}, 'idNumber', 'HK 123456', ''],
  ['document with another character', {}, 'idNumber', 'HK_123456', 'alphaNum'],
  ['US number of an American', { isUsCitizen: true }, 'socialSecurityNumber', '', 'required'],
  ['US number with dashes', { isUsCitizen: true }, 'socialSecurityNumber', '123-45-6789', ''],
  ['unticked confirmation', {}, 'identityDocumentDataConfirmation', false, 'sameAs'],
])('%s', (_, answers, name, value, rules) => {
  expect(broken(rulesOf(answers)[name], value)).toBe(rules)
})

test('in the profile the e-mail is required, but not the confirmation', () => {
  const rules = rulesOf({}, 'profile')
  expect(broken(rules.email, '')).toBe('required')
  expect(broken(rules.identityDocumentDataConfirmation, false)).toBe('')
  expect(rulesOf().email).toBeUndefined()
})
