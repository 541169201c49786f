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
    'a pension begins at an age',
    'pension',
    pension,
    { age: { age: 40 }, investmentHorizon: { rangeSelectedValue: 60 } },
  ],
  ['the plan has other years by now', 'pension', { ...pension, user_age: 42 }, { age: { age: 42 } }],
  ['the age is known', 'pension', { ...pension, ...born(43), user_age: 42 }, { age: { age: 43 } }],
  [
    'what is missing or unknown is the last option',
    'realty',
    { investment_reason: 'realty', analytic_questionnaire: { investment_ratio: 'some' as 'half' } },
    {
      income: { investmentSize: 2, lengthOfInvestment: 2 },
      riskAttitude: { typeOfInvestment: 2, decreaseInInvestmentValue: 2 },
    },
  ],
  [
    'a wallet has no such options',
    'intelligent_wallet',
    { analytic_questionnaire: { investment_reason: 'intelligent_wallet', esg: '1', esg_unavailability_consent: true } },
    { riskAttitude: { typeOfInvestment: undefined }, esgData: { esg: 1, esgResponse: true } },
  ],
  [
    'only near the pension one has said how long it goes on',
    'pepp',
    { investment_reason: 'pepp', user_age: 60, years_planned: 5, analytic_questionnaire: {} },
    { investmentFrequency: { peppYearsPlanned: undefined }, peppClientProfile: { user_age: 60 } },
  ],
])('%s', (_, product, onboarding, answers) => {
  expect(storedAnswers(onboarding, product)).toMatchObject(answers)
})

test('of the answers for another product none is shown; an age is', () => {
  expect(storedAnswers(pension, 'children')).toEqual({})
  expect(storedAnswers({ ...pension, ...born(43) }, 'pepp')).toEqual({
    age: { age: 43 },
    peppClientProfile: { user_age: 43 },
  })
})
