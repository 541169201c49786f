import { expect, test } from 'vitest'
import { sentSources, storedSources } from './codes'
import type { AnalyticQuestionnaire, InvestmentProfile } from './records'
import { currencyOptionOf, mapExperienceAnswers, mapFinancialAnswers, mapRiskAnswers } from './stored'

const profile = (json: AnalyticQuestionnaire, type = 'children') => ({ account: { type }, json }) as InvestmentProfile

test.each<[AnalyticQuestionnaire, object]>([
  [
    { investment_reason: 'intelligent_wallet', intelligent_wallet_unexpected_decline_reaction: 'accept' },
    { intelligentWalletCrisis: 1 },
  ],
  [{ investment_reason: 'intelligent_wallet', intelligent_wallet_unexpected_decline_reaction: 'refuse' }, {}],
  [
    { investment_reason: 'children', expected_annual_yield: 'medium', unexpected_decline_reaction: 'buy' },
    { typeOfInvestment: 1, decreaseInInvestmentValue: 2 },
  ],
  [{ expected_annual_yield: 'enormous' as 'high' }, {}],
])('the answers about risk in %j', (json, answers) => {
  expect(mapRiskAnswers(profile(json))).toEqual(answers)
})

test('the pension product has experience with pension pillars, other products with derivatives', () => {
  const json: AnalyticQuestionnaire = {
    financial_instruments_experience: { bonds: 'none', etf: 'less3', derivates: 'theory', pension_pillars: 'more3' },
  }
  const known = { experienceWithBonds: 'none', experienceWithFunds: 'less3' }
  expect(mapExperienceAnswers(profile(json, 'pepp'))).toEqual({ ...known, pension_pillars: 'more3' })
  expect(mapExperienceAnswers(profile(json))).toEqual({ ...known, experienceWithDerivatives: 'theory' })
  expect(mapExperienceAnswers(profile({}))).toEqual({})
})

test('the answers about income', () => {
  const json: AnalyticQuestionnaire = { income_source: {}, investment_ratio: 'all', average_net_income: 2150 }
  expect(mapFinancialAnswers(profile(json))).toEqual({
    sourceOfIncome: [],
    investmentSize: 2,
    monthlyIncomeNet: 2150,
  })
})

const { map, flat } = sentSources(['Prenájom', 'Iné'], 'Mzda')
test.each([
  ['as a map', { income_source: map }],
  ['as the map of the pension product', { income_sources: map }],
  ['one by one', flat],
])('the sources of income in a response %s', (_, answers) => {
  expect(storedSources(answers)).toEqual({ sourceOfIncome: ['Prenájom', 'Iné'], otherIncomeSource: 'Mzda' })
})
test('the sources of income in a response as a list, with one that is not in the options', () => {
  expect(storedSources({ income_sources: ['Iné', 'Dar', 'Mzda'], other_income_source: 'Autorské práva' })).toEqual({
    sourceOfIncome: ['Iné', 'Mzda'],
    otherIncomeSource: 'Autorské práva',
  })
})

test.each([
  [{ account: { currency_code: 'PLN' }, currency: { currency_code: 'CZK' } }, 'zł'],
  [{ currency: { currency_code: 'CZK' } }, 'Kč'],
  [{ currency: { currency_code: 'USD' } }, undefined],
  [{}, undefined],
])('the currency of %j', (record, symbol) => {
  expect(currencyOptionOf(record)?.symbol).toBe(symbol)
})
