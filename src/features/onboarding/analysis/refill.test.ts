// @vitest-environment jsdom
import { expect, test } from 'vitest'
import { dayjs } from '../../../core/dates'
import type { Product } from '../../questionnaire'
import type { OnboardingInfo } from '../records'
import { storedAnswers } from './refill'

const born = (years: number) => ({
  client: {
    birth_date: dayjs().subtract(years, 'year').format('YYYY-MM-DD 00:00:00'),
    tax_country_iso: 'SK',
    ledra_user_id: 1,
  },
})
const pension = {
  investment_reason: 'pension',
  years_planned: 20,
  analytic_questionnaire: { investment_horizon_pension: 60 },
}

test.each<[string, Product, Partial<OnboardingInfo>, object]>([
  [
    'the start of a pension is shown as an age',
    'pension',
    pension,
    { age: { age: 40 }, investmentHorizon: { rangeSelectedValue: 60 } },
  ],
  ['the plan was changed to other years', 'pension', { ...pension, user_age: 42 }, { age: { age: 42 } }],
  [
    'the stored answers of a pension are incomplete',
    'pension',
    { investment_reason: 'pension', analytic_questionnaire: {} },
    { age: { age: undefined } },
  ],
  ['the age is known', 'pension', { ...pension, ...born(43), user_age: 42 }, { age: { age: 43 } }],
  [
    'missing or unknown answers show the last option',
    'realty',
    { investment_reason: 'realty', analytic_questionnaire: { investment_ratio: 'some' as 'half' } },
    {
      income: { investmentSize: 2, lengthOfInvestment: 2 },
      riskAttitude: { typeOfInvestment: 2, decreaseInInvestmentValue: 2 },
    },
  ],
  [
    'missing answers of a wallet stay empty',
    'intelligent_wallet',
    { analytic_questionnaire: { investment_reason: 'intelligent_wallet', esg: '1', esg_unavailability_consent: true } },
    { riskAttitude: { typeOfInvestment: undefined }, esgData: { esg: 1, esgResponse: true } },
  ],
  [
    'the years of the plan are not shown if the client was not asked for them',
    'pepp',
    { investment_reason: 'pepp', user_age: 60, years_planned: 5, analytic_questionnaire: {} },
    { investmentFrequency: { peppYearsPlanned: undefined }, peppClientProfile: { user_age: 60 } },
  ],
  [
    'near retirement they are shown',
    'pepp',
    { investment_reason: 'pepp', user_age: 58, years_planned: 9, analytic_questionnaire: { years_planned: 9 } },
    { investmentFrequency: { peppYearsPlanned: 9 } },
  ],
])('%s', (_, product, onboarding, answers) => {
  expect(storedAnswers(onboarding, product)).toMatchObject(answers)
})

test('answers for another product are not shown, except the age', () => {
  expect(storedAnswers(pension, 'children')).toEqual({})
  expect(storedAnswers({ ...pension, ...born(43) }, 'pepp')).toEqual({
    age: { age: 43 },
    peppClientProfile: { user_age: 43 },
  })
})
