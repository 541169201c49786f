import { expect, test } from 'vitest'
import type { ScreenName } from '../../core/screen'
import { flowOf } from './flow'

const polish = { investment_reason: 'pepp', analytic_questionnaire: { country_of_residence_iso: 'PL' } }
const start = ['AnalysisQuestionnaire', 'InvestmentPlan']
const newClient = [...start, 'Registration', 'VerifyUser', 'PersonalData']

test.each([
  ['a new client', { investment_reason: 'realty' }, false, 7, [...newClient, 'Validation', 'Contract', 'Payment']],
  ['a further account', { investment_reason: 'realty' }, true, 5, [...start, 'Validation', 'Contract', 'Payment']],
  [
    'a new client with a pension product',
    { investment_reason: 'pepp', analytic_questionnaire: { country_of_residence_iso: 'SK' } },
    false,
    8,
    [...newClient, 'Validation', 'PeppKid', 'Contract', 'Payment'],
  ],
  [
    'a new Polish client with a pension product',
    polish,
    false,
    8,
    [...newClient, 'PEPPBeneficiaries', 'Validation', 'PeppKid', 'Contract', 'Payment'],
  ],
  ['no onboarding yet', null, false, 7, [...newClient, 'Validation', 'Contract', 'Payment']],
])('the next and previous screens for %s', (_, onboarding, isRegistered, steps, names) => {
  const screens = names as ScreenName[]
  const way = flowOf(onboarding, isRegistered)
  expect(way.steps).toBe(steps)
  expect([way.stepOf(screens[0]!), way.stepOf('Payment')]).toEqual([1, steps])
  screens.forEach((screen, i) => {
    expect(way.after(screen)).toBe(screens[i + 1])
    expect(way.before(screen)).toBe(screens[i - 1])
  })
})

test('an existing client names beneficiaries only on the way forward', () => {
  const way = flowOf(polish, true)
  expect(way.after('InvestmentPlan')).toBe('PEPPBeneficiaries')
  expect(way.before('Validation')).toBe('InvestmentPlan')
  expect(way.before('PEPPBeneficiaries')).toBeUndefined()
  expect([way.stepOf('PEPPBeneficiaries'), way.stepOf('Validation'), way.steps]).toEqual([3, 3, 6])
})
