// @vitest-environment jsdom
import { expect, test } from 'vitest'
import { CURRENCY_OPTIONS } from '../../../core/formats'
import type { Product, QuestionnaireAnswers } from '../../questionnaire'
import { analysisRequest } from './request'

const answers: QuestionnaireAnswers = {
  investmentHorizon: { rangeSelectedValue: 12, currency: CURRENCY_OPTIONS[0] },
  investmentFrequency: { monthlyContribution: 100 },
  income: { sourceOfIncome: ['Mzda'], is_monthly_income_secret: false },
  riskAttitude: {},
  knowledgeAndExperience: { experienceWithBonds: 'none' },
}
/** The body of the request. Members without a value are left out. */
const sent = (product: Product, more: Partial<QuestionnaireAnswers>) =>
  JSON.parse(JSON.stringify(analysisRequest(product, { ...answers, ...more })))

test('members without a value are left out', () => {
  expect(sent('smart_deposit', {})).toEqual({
    currency_code: 'EUR',
    monthly_amount: 100,
    years_planned: 12,
    json: {
      investment_reason: 'smart_deposit',
      income_source: { wage: 'Mzda' },
      income_source_wage: 'Mzda',
      financial_instruments_experience: { bonds: 'none' },
      esg: '0',
    },
  })
})

const income = { sourceOfIncome: [], is_monthly_income_secret: false }
const horizon = { rangeSelectedValue: 65, currency: CURRENCY_OPTIONS[0] }
test.each<[string, Product, Partial<QuestionnaireAnswers>, object]>([
  [
    'the target pension is half of the income',
    'pension',
    { age: 40, investmentHorizon: horizon, income: { ...income, monthlyIncomeNet: 2000 } },
    { user_age: 40, target_amount: 309079, json: { investment_horizon_pension: 65, average_net_income: 2000 } },
  ],
  [
    'a secret income is sent as text, and the reserve as a number',
    'financial_reserve',
    { income: { ...income, reserveSize: 6000, is_monthly_income_secret: true } },
    { json: { average_net_income_consent: 'true', saving_amount_target: 6000 } },
  ],
  [
    'for a home the years are sent twice',
    'realty',
    {},
    { years_planned: 12, json: { investment_horizon_realty_buy: '12' } },
  ],
  [
    'another source of income has a description',
    'children',
    { income: { ...income, sourceOfIncome: ['Iné'], otherIncomeSource: 'Dar' } },
    {
      json: {
        income_source: { '': 'Iné', other: 'Dar' },
        income_source_other_consent: 'Iné',
        other_income_source: 'Dar',
      },
    },
  ],
  [
    'responsible investments are wanted but not required',
    'intelligent_wallet',
    { esgData: { esg: true, esgResponse: 0 } },
    { json: { esg: '1', esg_unavailability_consent: true } },
  ],
])('%s', (_, product, more, body) => {
  expect(sent(product, more)).toMatchObject(body)
})

test.each([
  [21, { education_expected: 'TERTIARY' }],
  [22, { education: 'TERTIARY' }],
  [60, { education: 'TERTIARY' }],
  [61, { education: 'TERTIARY', years_planned: 9 }],
])('the education of a client aged %s', (user_age, told) => {
  const body = sent('pepp', {
    peppClientProfile: { user_age, education: 'TERTIARY' },
    investmentFrequency: { initialInvestment: 500, peppYearsPlanned: 9 },
    income: { ...income, monthly_amount_increasing: 0, is_monthly_income_secret: true },
    esgData: { esg: false },
  })
  expect(body).toEqual({
    currency_code: 'EUR',
    onetime_amount: 500,
    user_age,
    investment_reason: 'pepp',
    json: { esg: '0' },
    analytic_questionnaire: {
      ...told,
      income_sources: {},
      average_net_income_secret: 1,
      financial_instruments_experience: { bonds: 'none' },
    },
  })
})
