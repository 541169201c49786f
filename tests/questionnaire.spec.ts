import { resetSandbox, button, choose, expect, isAt, open, page, restart, sandbox, see, sent, test, tick } from './app'

/** An answer to tap, or a value to type into a field. */
type Answer = string | [field: string, value: string]
const box = (name: string) => page.getByRole('textbox', { name })
async function give(...answers: Answer[]) {
  for (const answer of answers) await (typeof answer === 'string' ? tick(answer) : box(answer[0]).fill(answer[1]))
}
async function begin(product: string) {
  await page.goto(`/#/onboarding/choose-product?onboardingProduct=${product}`)
  await button('Vyzerá to dobre').click()
  await see('Analýza')
}
/** Answers the questions about experience, each of which opens the next one. */
async function answerExperience() {
  const theory = page.getByRole('radio', { name: 'Viem, čo to je' })
  for (; await theory.count();) await theory.click()
}
const goOn = async () => {
  await button('Pokračovať').click()
  await expect(page).toHaveURL(/investment-plan/)
}

const [once, monthly] = ['Koľko chcete investovať jednorazovo?', 'Koľko chcete investovať pravidelne každý mesiac?']
const [years, income] = ['Zvolená hodnota v rokoch', 'Aký je váš čistý mesačný príjem?']
const age = 'Koľko máte rokov?'
const target = 'Akú máte predstavu o cieľovej sume'
const goal = ['Investujem zhruba polovicu', 'nasporil/a zhruba do roka', 'Chcem zarobiť 4 – 7 %', 'Nebudem predávať']
const ofGoal = {
  investment_ratio: 'half',
  investment_time: 'midterm',
  expected_annual_yield: 'medium',
  unexpected_decline_reaction: 'keep',
}
const theory = { bonds: 'theory', etf: 'theory', stock: 'theory' }
const goalExperience = { ...theory, derivates: 'theory' }

const products: [product: string, answers: Answer[], body: object, json: object][] = [
  [
    'longterm_investment',
    [[years, '12'], [target, '40000'], ...goal],
    { target_amount: 40000 },
    { ...ofGoal, investment_horizon_investment: 12 },
  ],
  [
    'expensive_buy',
    [[years, '5'], 'Nemám stanovenú cieľovú sumu', ...goal],
    { years_planned: 5 },
    { ...ofGoal, investment_horizon_expensive_buy: 5, target_amount_notset_consent: 'true' },
  ],
  [
    'children',
    [[years, '18'], ['každému svojmu dieťaťu', '12000'], ...goal],
    { target_amount: 12000 },
    { ...ofGoal, investment_horizon_children_savings: 18 },
  ],
  [
    'financial_reserve',
    [[years, '3'], [income, '2150'], ...goal],
    {},
    { ...ofGoal, investment_horizon_financial_savings: 3, average_net_income: 2150 },
  ],
  [
    'pension',
    [[age, '40'], [years, '60'], 'Nechcem zdieľať túto informáciu', ['Aký mesačný dôchodok', '1000'], ...goal],
    { user_age: 40, target_amount: 279942 },
    {
      ...ofGoal,
      investment_horizon_pension: 60,
      average_net_income_consent: 'true',
      saving_amount_target: 1000,
    },
  ],
  [
    'zloty_portfolio',
    [[years, '8'], [target, '90000'], ...goal],
    { currency_code: 'PLN', years_planned: 8, target_amount: 90000 },
    ofGoal,
  ],
  [
    'zloty_bond_portfolio',
    ['uniesť menšiu stratu'],
    { currency_code: 'PLN', years_planned: 3 },
    { intelligent_wallet_unexpected_decline_reaction: 'accept' },
  ],
  [
    'intelligent_wallet',
    ['uniesť menšiu stratu'],
    { years_planned: 3 },
    { intelligent_wallet_unexpected_decline_reaction: 'accept' },
  ],
  ['smart_deposit', ['informácie e-mailom'], { years_planned: 1 }, { smart_deposit_agreement: 'send_email' }],
]
test.describe('the answers are sent, and shown again after a restart:', () => {
  for (const [product, answers, body, json] of products)
    test(product, async () => {
      await begin(product)
      await give([once, '1000'], ...answers)
      await button('Mzda').click()
      await answerExperience()
      await goOn()
      const request = {
        currency_code: 'EUR',
        onetime_amount: 1000,
        ...body,
        json: {
          investment_reason: product,
          income_source: { wage: 'Mzda' },
          income_source_wage: 'Mzda',
          financial_instruments_experience: 'investment_ratio' in json ? goalExperience : theory,
          esg: '0',
          ...json,
        },
      }
      expect(await sent('analyse')).toEqual([request])
      await restart()
      await goOn()
      expect(await sent('analyse')).toEqual([request, request])
    })
})

const savers: [country: string, answers: Answer[], body: object, more: object][] = [
  [
    'Slovensko',
    [[age, '21'], [monthly, '50'], 'Áno, mesačný vklad plánujem', [income, '900'], 'Postupné mesačné'],
    { user_age: 21, monthly_amount: 50 },
    {
      country_of_residence_iso: 'SK',
      education_expected: 'TERTIARY',
      pension_payout: 'monthly',
      monthly_amount_increasing: 1,
      average_net_income: 900,
    },
  ],
  [
    'Česko',
    [[age, '61'], [once, '5000'], ['Koľko rokov zamýšľate investovať?', '9'], 'Kombinácia oboch'],
    { currency_code: 'CZK', user_age: 61, onetime_amount: 5000 },
    { country_of_residence_iso: 'CZ', education: 'TERTIARY', pension_payout: 'combination', years_planned: 9 },
  ],
  [
    'Chorvátsko',
    [[age, '35'], [monthly, '50'], 'Áno, mesačný vklad plánujem', 'Nechcem zdieľať', 'Jednorazové'],
    { user_age: 35, monthly_amount: 50 },
    {
      country_of_residence_iso: 'HR',
      education: 'TERTIARY',
      pension_payout: 'onetime',
      monthly_amount_increasing: 1,
      average_net_income_secret: 1,
    },
  ],
  [
    'Iná krajina',
    [[age, '35'], [monthly, '50'], 'Nie, mesačný vklad nebudem', 'Jednorazové'],
    { user_age: 35, monthly_amount: 50 },
    {
      country_of_residence_iso: 'other',
      education: 'TERTIARY',
      pension_payout: 'onetime',
      monthly_amount_increasing: 0,
    },
  ],
]
const ofSaver = {
  gender: 'WOMAN',
  income_sources: { wage: 'Mzda' },
  expected_annual_yield: 'medium',
  financial_instruments_experience: { ...theory, pension_pillars: 'theory' },
}
async function saveIn(country: string, ...answers: Answer[]) {
  await begin('pepp')
  await choose('Krajina bydliska', country)
  await give('Žena', 'Vysokoškolské', ...answers, 'Chcem zarobiť 4 – 7 %')
  await button('Mzda').click()
  await answerExperience()
}
async function sendAndRestart(analytic_questionnaire: object, body: object) {
  await goOn()
  const request = { currency_code: 'EUR', investment_reason: 'pepp', ...body, analytic_questionnaire }
  expect(await sent('analyse')).toEqual([request])
  await restart()
  await goOn()
  expect(await sent('analyse')).toEqual([request, request])
}
test.describe('a guest answers the questions for a European pension:', () => {
  for (const [country, answers, body, more] of savers)
    test(country, async () => {
      await saveIn(country, ...answers)
      await sendAndRestart({ ...ofSaver, ...more }, body)
    })

  test('Slovensko, and the projection is still shown after the server has deleted the onboarding', async () => {
    await saveIn('Slovensko', ...savers[0]![1])
    await goOn()
    const projection = page.locator('dd').first()
    await expect(projection).toHaveText(/[1-9]/)
    await resetSandbox()
    await page.reload()
    await expect(projection).toHaveText(/[1-9]/)
  })

  test('Poľsko, where some answers exclude the product', async () => {
    const reply = (question: string, answer: string) =>
      page.getByRole('group', { name: question }).getByRole('radio', { name: answer }).click()
    await saveIn('Poľsko', [age, '58'], [monthly, '450'], 'Nie, mesačný vklad nebudem', 'Jednorazové', 'Porozmýšľam')
    await give(['Koľko rokov zamýšľate investovať?', '9'])
    await reply('Máte nárok na dôchodok?', 'Áno')
    await see('nemôžeme otvoriť produkt OIPE')
    await reply('Máte už produkt OIPE?', 'Áno')
    await reply('Chcete previesť', 'Nie')
    await see('nemôžeme vám otvoriť nový účet OIPE')
    await button('Pokračovať').click()
    await see('Problematické polia: Máte nárok na dôchodok?, Chcete previesť svoje prostriedky do nášho OIPE?')
    expect(await sent('analyse')).toEqual([])

    await reply('Máte nárok na dôchodok?', 'Nie')
    await reply('Chcete previesť', 'Áno')
    await sendAndRestart(
      {
        ...ofSaver,
        country_of_residence_iso: 'PL',
        education: 'TERTIARY',
        pension_payout: 'onetime',
        monthly_amount_increasing: 0,
        pension_entitled: 0,
        oipe_already: 1,
        oipe_transfer: 1,
        ike_transfer: 'maybe',
      },
      { currency_code: 'PLN', user_age: 58, monthly_amount: 450 },
    )
  })
})

test('the form scrolls to missing or refused answers, and keeps the typed text', async () => {
  await begin('longterm_investment')
  await give([once, '15'], ...goal)
  await answerExperience()
  await button('Pokračovať').click()
  await see('Problematické polia: Cieľová suma, Zdroj príjmu')
  await expect(page.getByRole('heading', { name: 'Cieľová suma' })).toBeInViewport()
  expect(await sent('analyse')).toEqual([])

  await give([target, '40000'])
  await button('Mzda').click()
  const error = { onetime_amount: ['Najmenej 20 €.'] }
  await sandbox('POST faults', { path: '/api/v1/onboarding/*/analyse', status: 422, body: { error }, times: 1 })
  await button('Pokračovať').click()
  await expect(page.getByRole('textbox', { name: once })).toHaveAccessibleDescription(/Najmenej 20 €/)
  await expect(page.getByRole('textbox', { name: once })).toBeInViewport()
  await give([once, '20'])
  await goOn()
  expect((await sent('analyse')).at(-1)).toMatchObject({ onetime_amount: 20, target_amount: 40000, json: ofGoal })
})

test('missing answers are listed by the names of their fields', async () => {
  await saveIn('Slovensko', [age, '61'], [once, '5000'], ['Koľko rokov zamýšľate investovať?', ''], 'Jednorazové')
  await button('Pokračovať').click()
  await see('Problematické polia: Koľko rokov zamýšľate investovať?')
  await choose('Krajina bydliska', 'Poľsko')
  await give(['Koľko chcete vložiť jednorazovo', ''])
  await button('Pokračovať').click()
  await see('Problematické polia: Máte nárok na dôchodok?, Koľko chcete vložiť jednorazovo')
})

test('a client opens another account, and known answers are already filled in', async () => {
  await sandbox('POST faults', { path: '/api/v1/onboarding/pending', status: 500 })
  await open('marek', '/onboarding/analysis-questionnaire?registeredUser=true')
  await see('Znova načítať')
  await sandbox('DELETE faults')
  await button('Znova načítať').click()
  await give([once, '20'])
  await goOn()
  const [sentAgain] = await sent('analyse')
  expect(sentAgain).toMatchObject({ onetime_amount: 20, monthly_amount: 50, target_amount: 12000 })
  expect(sentAgain).toMatchObject({
    json: { income_source: { wage: 'Mzda', rent: 'Prenájom' }, investment_time: 'regular' },
  })
  await expect(page).toHaveURL(/registeredUser=true/)

  await open('zuzana', '/onboarding/choose-product?onboardingProduct=pension')
  await button('Vyzerá to dobre').click()
  await expect(box(age)).toBeDisabled()
  await expect(box(age)).toHaveValue(/\d\d/)
})

test('a guest who wants only responsible investments can cancel the onboarding', async () => {
  await begin('smart_deposit')
  await button('Áno').click()
  await tick('Nechcem pokračovať')
  await button('Zrušiť otvorenie účtu').click()
  await isAt('/guest/content')
  expect(await sent('analyse')).toEqual([])
})

test('a guest who accepts no loss is offered a deposit', async () => {
  await begin('intelligent_wallet')
  await tick('Nie som ochotný/-á akceptovať')
  await page.getByRole('link', { name: 'Prejsť na Dorovu durav' }).click()
  await button('Vyzerá to dobre').click()
  await expect(page).toHaveURL(/product=smart_deposit/)
})
