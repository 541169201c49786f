// @vitest-environment jsdom
import { enableAutoUnmount, mount } from '@vue/test-utils'
import { afterEach, expect, test, vi } from 'vitest'
import type { Component } from 'vue'
import { VALID_LANGUAGES } from '../../core/languages'
import { setLanguage } from '../../core/texts'
import QvfDropdown from '../../ui/form/QvfDropdown.vue'
import AAgeAccordion from './AAgeAccordion.vue'
import AEsg from './AEsg.vue'
import AIncomeAccordion from './AIncomeAccordion.vue'
import AInvestmentFrequencyAndSizeAccordion from './AInvestmentFrequencyAndSizeAccordion.vue'
import AInvestmentHorizonAccordion from './AInvestmentHorizonAccordion.vue'
import AKnowledgeAndExperienceAccordion from './AKnowledgeAndExperienceAccordion.vue'
import ARiskAttitudeAccordion from './ARiskAttitudeAccordion.vue'
import ATargetSavingsAccordion from './ATargetSavingsAccordion.vue'
import { investmentHorizonOptions } from './product-traits'

Element.prototype.scrollIntoView = vi.fn() // not available in the test page
enableAutoUnmount(afterEach)
afterEach(() => setLanguage('sk'))

/** Draws a step like its host. `submit` returns the answers, or the names of the invalid fields. */
function show(step: Component, props: object) {
  const page = mount(step, {
    props: { dataAnalysis: {}, currency: '€', ...props },
    attachTo: document.body,
    global: { stubs: { RouterLink: true } },
  })
  const submit = () => {
    const [name] = Object.keys(page.vm).filter((key) => key.startsWith('submit'))
    const answers = (page.vm as any)[name!]()
    return (
      answers ??
      page
        .emitted<any>('getErrors')!
        .at(-1)![0]
        .map((error: any) => error.$property)
    )
  }
  const type = (place: number, text: string) => page.findAll('input')[place]!.setValue(text)
  const tick = (place: number) => page.findAll('input')[place]!.setValue()
  return { page, submit, type, tick }
}

test('the age is emitted only if the client enters it', async () => {
  const { page, submit, type } = show(AAgeAccordion, { dataAnalysis: { age: { age: 42 } } })
  expect([submit(), page.emitted('age')]).toEqual([42, undefined])
  await type(0, '85')
  expect([submit(), page.emitted('age')]).toEqual([['age'], [[85]]])
})

test.each([
  ['young', 65, 40, 65],
  ['young, with an early pension', 60, 62, 65],
  ['past the chosen age', 65, 70, 71],
  ['too old', 65, 85, 80],
])('a client who is %s', async (_, stored, age, horizon) => {
  const dataAnalysis = { investmentHorizon: { rangeSelectedValue: stored } }
  const { page, submit } = show(AInvestmentHorizonAccordion, { investmentType: 'pension', dataAnalysis })
  await page.setProps({ age })
  expect(submit().rangeSelectedValue).toBe(horizon)
})

test('the stored start of a pension does not change, but it must be after the client’s age', async () => {
  const stored = (age: number) => ({ age: { age }, investmentHorizon: { rangeSelectedValue: 60 } })
  const { page, submit, type } = show(AInvestmentHorizonAccordion, {
    investmentType: 'pension',
    dataAnalysis: stored(40),
  })
  expect(submit().rangeSelectedValue).toBe(60)
  await page.setProps({ dataAnalysis: stored(62) })
  expect(submit().rangeSelectedValue).toBe(63)
  await type(1, '60') // the slider
  expect(submit().rangeSelectedValue).toBe(63)
  await type(0, '60')
  expect(submit()).toEqual(['rangeSelectedValue'])
})

test('the horizon has limits, and the one of an existing account cannot end in the past', async () => {
  const { page, submit, type } = show(AInvestmentHorizonAccordion, {
    investmentType: 'longterm_investment',
    dataAnalysis: { investmentHorizon: { yearsSpent: 4 } },
  })
  await type(0, '3')
  expect(submit()).toEqual(['rangeSelectedValue'])
  await expect.poll(() => page.text()).toContain('4')
  await type(0, '4')
  expect(submit().rangeSelectedValue).toBe(4)
  await page.setProps({ dataAnalysis: { investmentHorizon: { yearsSpent: 51, rangeSelectedValue: 50 } } })
  expect(submit().rangeSelectedValue).toBe(50)
})

test.each([
  ['the language', 'cs', {}, 'CZK'],
  ['the portfolio', 'en', { investmentType: 'zloty_portfolio' }, 'PLN'],
  ['nothing if it is already stored', 'cs', { isSetCurrencyFromStore: true }, undefined],
] as const)('the default currency depends on %s', async (_, language, props, currency) => {
  await setLanguage(language)
  const { page } = show(AInvestmentHorizonAccordion, { investmentType: 'realty', ...props })
  expect(page.emitted<any>('onChangeCurrency')?.at(-1)[0].key).toBe(currency)
})

test.each(VALID_LANGUAGES)('each product begins with a currency that it offers (in %s)', async (language) => {
  await setLanguage(language)
  for (const investmentType of Object.keys(investmentHorizonOptions)) {
    const { page, submit } = show(AInvestmentHorizonAccordion, { investmentType })
    expect(page.findComponent(QvfDropdown).props('dropdownOptions'), investmentType).toContainEqual(submit().currency)
  }
})

test('after a change of the country, the currency of the new country is chosen', async () => {
  const currency = { key: 'EUR', value: 'EUR (€)', symbol: '€' }
  const { page, submit } = show(AInvestmentHorizonAccordion, {
    investmentType: 'pepp',
    isSetCurrencyFromStore: true,
    dataAnalysis: { investmentHorizon: { currency } },
  })
  await page.setProps({ selectedPeppCountry: 'PL' }) // the stored country
  expect(submit().currency.key).toBe('EUR')
  await page.setProps({ selectedPeppCountry: 'CZ' })
  expect(submit().currency.key).toBe('CZK')
})

test('the client enters a target or chooses to have none', async () => {
  const { page, submit, type } = show(ATargetSavingsAccordion, { investmentType: 'children' })
  expect(submit()).toEqual(['targetSavings'])
  await type(0, '5000')
  expect(submit()).toEqual({ targetSavings: 5000, target_amount_notset_consent: false })
  await page.find('ion-checkbox').trigger('ionChange', { detail: { checked: true } })
  expect(submit()).toEqual({ targetSavings: null, target_amount_notset_consent: true })
})

test('one amount is enough, and empty amounts are left out', async () => {
  const { page, submit, type } = show(AInvestmentFrequencyAndSizeAccordion, {
    investmentType: 'children',
    currency: undefined,
  })
  expect(submit()).toEqual(['initialInvestment', 'monthlyContribution'])
  await type(1, '100')
  expect(submit()).toEqual({ monthlyContribution: 100 })
  expect(page.emitted('onChangeState')).toEqual([
    [{ hasMonthlyContribution: false }],
    [{ hasMonthlyContribution: true }],
  ])
})

test.each([
  ['a woman of 55 in Poland', { peppClientProfileAge: 55, selectedPeppGender: 1, selectedPeppCountry: 'PL' }, 5],
  ['a man of 55 in Poland', { peppClientProfileAge: 55, selectedPeppGender: 0, selectedPeppCountry: 'PL' }, undefined],
  ['a client of 61 in another country', { peppClientProfileAge: 61, selectedPeppCountry: 'SK' }, 5],
  ['a client who has already answered', { peppClientProfileAge: 61, dataAnalysis: stored(8) }, 8],
])('the number of years is asked for %s', (_, saver, years) => {
  const { submit } = show(AInvestmentFrequencyAndSizeAccordion, {
    investmentType: 'pepp',
    currency: undefined,
    dataAnalysis: stored(),
    ...saver,
  })
  expect(submit()).toEqual({ initialInvestment: 100, ...(years && { peppYearsPlanned: years }) })
})
function stored(peppYearsPlanned?: number) {
  return { investmentFrequency: { initialInvestment: 100, peppYearsPlanned } }
}

test('a client who keeps the income secret enters the desired pension', async () => {
  const income = { sourceOfIncome: ['Mzda'], investmentSize: 0, lengthOfInvestment: 1, reserveSize: 900 }
  const { page, submit } = show(AIncomeAccordion, { investmentType: 'pension', dataAnalysis: { income } })
  expect(submit()).toEqual({ ...income, is_monthly_income_secret: true })
  await page.find('ion-checkbox').trigger('ionChange', { detail: { checked: false } })
  expect(submit()).toEqual(['monthlyIncomeNet'])
})

test('the client can choose several sources of income, and must describe another one', async () => {
  const { page, submit } = show(AIncomeAccordion, { investmentType: 'intelligent_wallet' })
  expect(submit()).toEqual(['sourceOfIncome'])
  for (const place of [6, 0, 0, 1]) await page.findAll('.sources button')[place]!.trigger('click')
  expect(submit()).toEqual(['otherIncomeSource'])
  await page.find('input').setValue('Dar')
  expect(submit()).toEqual({
    sourceOfIncome: ['Iné', 'Podnikanie'],
    otherIncomeSource: 'Dar',
    is_monthly_income_secret: false,
  })
})

test.each([
  ['pension', ['typeOfInvestment', 'decreaseInInvestmentValue']],
  ['annuity', ['typeOfInvestment', 'investmentTarget', 'withdrawDuringCrisis']],
  ['pepp', ['typeOfInvestment']],
  ['zloty_bond_portfolio', ['intelligentWalletCrisis']],
  ['smart_deposit', ['smart_deposit_answer']],
])('the questions about risk for %s: %j', (investmentType, questions) => {
  expect(show(ARiskAttitudeAccordion, { investmentType }).submit()).toEqual(questions)
})

test('a client who accepts no losses cannot have a wallet', async () => {
  const { page, submit, tick } = show(ARiskAttitudeAccordion, { investmentType: 'intelligent_wallet' })
  await tick(0)
  expect(page.text()).toContain('Ľutujeme, Peňaženka nie je pre vás')
  expect(submit()).toEqual(['intelligentWalletCrisis'])
  await tick(1)
  expect(page.text()).not.toContain('Ľutujeme')
  expect(submit()).toEqual({ intelligentWalletCrisis: 1 })
})

test('the client can ask for an explanation of the deposit by e-mail', async () => {
  const riskAttitude = { smart_deposit_answer: 'send_email' }
  const { page, submit, tick } = show(ARiskAttitudeAccordion, {
    investmentType: 'smart_deposit',
    dataAnalysis: { riskAttitude },
  })
  expect(page.text()).toContain('E-mail vám bude zaslaný')
  expect(submit()).toEqual(riskAttitude)
  await tick(0)
  expect(submit()).toEqual({ smart_deposit_answer: 'agree' })
})

test('the answer about the deposit is neither shown nor sent for another product', () => {
  const { page, submit } = show(ARiskAttitudeAccordion, {
    investmentType: 'pepp',
    dataAnalysis: { riskAttitude: { typeOfInvestment: 1, smart_deposit_answer: 'send_email' } },
  })
  expect(page.text()).not.toContain('E-mail vám bude zaslaný')
  expect(submit()).toEqual({ typeOfInvestment: 1 })
})

test.each([
  ['pepp', 'pension_pillars'],
  ['realty', 'experienceWithDerivatives'],
  ['smart_deposit', undefined],
])('the questions about experience open one by one, and for %s the last one is %s', async (investmentType, last) => {
  const { page, submit, tick } = show(AKnowledgeAndExperienceAccordion, { investmentType })
  for (let open = page.findAll('input').length; open; open = page.findAll('input').length) await tick(2)
  const answers = ['experienceWithBonds', 'experienceWithFunds', 'experienceWithStocks', ...(last ? [last] : [])]
  expect(submit()).toEqual(Object.fromEntries(answers.map((answer) => [answer, 'less3'])))
})

test('a client who has gained a lot of experience in a short time must explain it', async () => {
  const knowledgeAndExperience = {
    experienceWithBonds: 'none',
    experienceWithFunds: 'theory',
    experienceWithStocks: 'theory',
  }
  const { page, submit, tick } = show(AKnowledgeAndExperienceAccordion, {
    investmentType: 'intelligent_wallet',
    dataAnalysis: { knowledgeAndExperience },
    accountCreated: new Date().toISOString(),
  })
  expect(submit()).toEqual(knowledgeAndExperience)
  await page.findAll('button')[2]!.trigger('click')
  await tick(3)
  expect(submit()).toEqual(['financial_instruments_experience_description'])
  await page.find('textarea').setValue('Kurz')
  expect(submit()).toEqual({
    ...knowledgeAndExperience,
    experienceWithStocks: 'more3',
    financial_instruments_experience_description: 'Kurz',
  })
})

test('a client who wants responsible investments must say if they would continue without them', async () => {
  const { page, submit, tick } = show(AEsg, {})
  expect(submit()).toEqual({ esg: false, esgResponse: null })
  await page
    .findAll('button')
    .find((button) => button.text() === 'Áno')!
    .trigger('click')
  expect(submit()).toEqual({ esg: true, esgResponse: null })
  expect(page.emitted('getErrors')).toEqual([[[{ $property: 'esgResponse' }]]])
  await tick(1)
  expect(page.emitted('esgResponseChange')!.at(-1)).toEqual([{ esg: true, esgResponse: 1 }])
  await page.setProps({ esgState: 1, esgConsent: true })
  expect(submit()).toEqual({ esg: 1, esgResponse: 0 })
})
