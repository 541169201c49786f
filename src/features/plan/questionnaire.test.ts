// @vitest-environment jsdom
import { expect, test } from 'vitest'
import type { InvestmentProfile } from '../questionnaire'
import { type ChangedAnswers, profileRequest, storedAnswers } from './questionnaire'

const profileOf = (type: string, onboarding: InvestmentProfile['account']['onboarding'] = {}): InvestmentProfile => ({
  account: {
    type,
    name: 'Účet',
    created_at: '2023-07-03 00:00:00',
    currency_code: 'EUR',
    years_planned: 20,
    target_amount: 5000,
    onetime_amount: 0,
    monthly_amount: 50,
    years_spent: 2,
    onboarding,
  },
  json: { investment_reason: type, expected_annual_yield: 'medium' },
  pendingChangeRequest: {},
})
const answers: ChangedAnswers = {
  income: { sourceOfIncome: ['Mzda', 'Iné'], otherIncomeSource: 'Výhra', is_monthly_income_secret: false },
  riskAttitude: {},
  knowledgeAndExperience: {
    experienceWithBonds: 'none',
    experienceWithDerivatives: 'theory',
    pension_pillars: 'less3',
  },
  esgData: { esg: 0 },
}
/** The body of the request. Members without a value are left out. */
const sent = (profile: InvestmentProfile, changed: Partial<ChangedAnswers> = {}) =>
  JSON.parse(JSON.stringify(profileRequest({ name: 'Účet', number: '1' }, { ...answers, ...changed }, profile)))

const sources = { income_source_wage: 'Mzda', income_source_other_consent: 'Iné', other_income_source: 'Výhra' }
const unasked = {
  investment_ratio: 'all',
  investment_time: 'never',
  average_net_income_consent: false,
  expected_annual_yield: 'high',
  unexpected_decline_reaction: 'buy',
}
const accepted = { intelligent_wallet_unexpected_decline_reaction: 'accept' }

test('a wallet has few answers, and a bond portfolio has more', () => {
  const wallet = { ...sources, ...accepted, esg: 0, financial_instruments_experience: { bonds: 'none' } }
  expect(sent(profileOf('intelligent_wallet')).json).toEqual({ investment_reason: 'intelligent_wallet', ...wallet })
  expect(sent(profileOf('zloty_bond_portfolio')).json).toEqual({
    investment_reason: 'zloty_bond_portfolio',
    ...wallet,
    ...unasked,
    financial_instruments_experience: { bonds: 'none', derivates: 'theory' },
  })
})

test('the pension product keeps its horizon and lists the sources of income', () => {
  const experience = { experienceWithBonds: 'none', pension_pillars: 'less3' } as const
  expect(sent(profileOf('pepp'), { esgData: undefined, knowledgeAndExperience: experience })).toEqual({
    monthly_amount: 50,
    years_planned: 20,
    target_amount: 5000,
    account: { name: 'Účet', number: '1' },
    analytic_questionnaire: {
      investment_reason: 'pepp',
      ...sources,
      ...unasked,
      income_sources: ['Mzda', 'Iné'],
      financial_instruments_experience: { bonds: 'none', pension_pillars: 'less3' },
    },
  })
})

test('the start of a pension is entered as an age and stored in years', () => {
  const pension = profileOf('pension', { user_age: 40 })
  const { investmentHorizon } = storedAnswers(pension)
  expect(investmentHorizon?.rangeSelectedValue).toBe(60)
  const income = { ...answers.income, monthlyIncomeNet: 2000, reserveSize: 900 }
  const changed = { income, investmentHorizon: investmentHorizon as ChangedAnswers['investmentHorizon'] }
  const { json, ...rest } = sent(pension, changed)
  expect(rest).toMatchObject({ years_planned: 20, user_age: 40, target_amount: 900 })
  expect(json).toMatchObject({
    investment_horizon_pension: 60,
    saving_amount_target: 900,
    average_net_income_consent: true,
  })
  expect(json).not.toHaveProperty('average_net_income')
})

test.each([
  ['the answers contain its start', { investment_horizon_pension: '67' }, 67],
  ['otherwise it starts at 65', {}, 65],
])('a pension without a stored age keeps its years: %s', (_, json, start) => {
  const pension = profileOf('pension', null)
  Object.assign(pension.json, json)
  const { investmentHorizon } = storedAnswers(pension)
  expect(investmentHorizon).toMatchObject({ rangeSelectedValue: start, yearsSpent: start - 18 })
  const request = sent(pension, { investmentHorizon: investmentHorizon as ChangedAnswers['investmentHorizon'] })
  expect(request).toMatchObject({ years_planned: 20, json: { investment_horizon_pension: start } })
  expect(request).not.toHaveProperty('user_age')
})
