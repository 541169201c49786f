import { button, choose, field, isAt, open, page, sandbox, see, signIn, startLocked, tick } from './app'

const asGuest = (address: string) => page.goto(`/?language=en#${address}`)

async function typePassword() {
  await asGuest('/guest/login')
  await signIn('zuzana')
}
async function deposit() {
  await open('zuzana', '/authed/fullscreen/quick-deposit')
  await button('Pokračovať').click() // closes the explanation
}
async function beginWithdrawal() {
  await open('zuzana', '/menu/authed/withdraw-questionnaire')
  await button('Pokračovať').click() // closes the warning
  for (const answer of ['Na bankový účet', 'Nie, výber realizujem', 'Áno, investičný horizont']) await tick(answer)
  await button('Rozumiem rizikám, chcem vybrať peniaze').click()
}
async function orderWithdrawal() {
  await beginWithdrawal()
  await see('Podmienky pre výber')
  await button('Pokračovať').last().click()
  await button('Vyberte si účet').click()
  await button('Pokojný dôchodok').click()
  await field('Zadajte sumu').fill('500')
  await choose('Výber bankového účtu', /Bežný účet/)
  await button('Pokračovať').click()
}
async function newBudget() {
  await open('zuzana', '/pfm/budgets')
  await button('Pridať rozpočet').click()
  await isAt('/pfm/budgets/budgets-categories') // the list before it also has a button for food
  await button(/Jedlo|Food/).click()
}

const addAsset = (...choices: string[]) =>
  async function () {
    await open('zuzana', '/pfm/net-worth')
    for (const choice of ['Pridať majetok/záväzok', ...choices]) await button(choice).click()
  }
async function addExpense() {
  await open('zuzana', '/pfm/dashboard')
  await button('Pridať').click()
  await page.getByRole('navigation').getByRole('button', { name: 'Výdavok' }).click()
  await page.getByRole('button', { name: '5', exact: true }).click()
  await button('Hotovo').click()
}
async function divide() {
  await open('zuzana', '/pfm/transactions/9002')
  await button('Rozdelená platba').click()
}
async function answerQuestionnaire() {
  await open('zuzana', '/onboarding/choose-product?onboardingProduct=pension')
  await button('Vyzerá to dobre').click()
}
const moveToPoland = () =>
  // for more fields in the form
  sandbox('PATCH people/zuzana', { profile: { nationality_iso: 'PL', tax_country_iso: 'PL', wants_pit8c: 1 } })
async function changePersonalData() {
  await moveToPoland()
  await open('zuzana', '/authed/personal-data-change')
}
async function openPersonalData() {
  await moveToPoland()
  await sandbox('POST people/zuzana/onboarding', { step_finished: 'registration' })
  await open('zuzana', '/onboarding/personal-data?filledByOnfido=true')
}

/** For a Polish saver. The texts are in Slovak. */
async function changeBeneficiaries() {
  await sandbox('PATCH people/zuzana', { oipe_beneficiaries: [['Anna', 'Wiśniewska', 100, 'pesel', '72081500024']] })
  await open('zuzana', '/menu/authed/pepp-beneficiaries-change')
}

const duringOnboarding = (address: string, more = {}) =>
  async function () {
    await sandbox('POST people/zuzana/onboarding', { step_finished: 'plan', ...more })
    await open('zuzana', address)
  }

async function beginInsurance(address: string) {
  const { insurance } = await sandbox('GET people/zuzana')
  await sandbox('PATCH people/zuzana', { insurance: { ...insurance, signed_at: null } })
  await open('zuzana', address)
}
const duringPurchase = (step: string) => () => beginInsurance(`/life-insurance/${step}`)

/** How to open a screen that Zuzana can't open by its own address: another address, or steps. `null` if the screen only
 * redirects to another one. */
export const ways: Record<string, string | (() => Promise<unknown>) | null> = {
  '/authed/accounts/transactions': null,
  '/authed/accounts/:number/transactions/result':
    '/authed/accounts/2100401001/transactions/result?from=2000-01-01&to=2100-01-01&category=F&types=DEP,FEE',
  '/authed/fullscreen/quick-deposit': deposit,
  '/authed/fullscreen/quick-deposit-success':
    '/authed/fullscreen/quick-deposit-success?accountNumber=2100401001&amount=20',
  '/fullscreen/pin': () => startLocked(page, sandbox, 'zuzana'),
  '/guest/login': () => asGuest('/guest/login'),
  '/guest/2fa': typePassword,
  '/menu/withdraw': beginWithdrawal,
  '/menu/withdraw-confirm': orderWithdrawal,
  '/pfm/choose-asset-liability': addAsset(),
  '/pfm/nw-categories': addAsset('Pridať majetok'),
  '/pfm/nw-subcategories': addAsset('Pridať majetok', 'Investície a sporenie'),
  '/pfm/nw-fonds': addAsset('Pridať majetok', 'Investície a sporenie', 'Podielové fondy'),
  '/pfm/create-asset-liability': addAsset('Pridať majetok', 'Nehnuteľnosti', '3-izbový byt'),
  '/pfm/transactions/new': addExpense,
  '/pfm/transactions/new/account': async () => {
    await addExpense()
    await button(/^Účet/).click()
  },
  '/pfm/transactions/new/category': async () => {
    await addExpense()
    await button(/^Kategória/).click()
  },
  '/pfm/transactions/new/subcategory/:catId': async () => {
    await addExpense()
    await button(/^Kategória/).click()
    await button('Jedlo').click()
  },
  '/pfm/transactions/:id': '/pfm/transactions/1254',
  '/pfm/transactions/:id/change-subcategory/:catId': '/pfm/transactions/1254/change-subcategory/20',
  '/pfm/transactions/:id/cut': divide,
  '/onboarding/analysis-questionnaire': answerQuestionnaire,
  '/onboarding/investment-plan': duringOnboarding('/onboarding/investment-plan'),
  '/menu/authed/pepp-beneficiaries-change': changeBeneficiaries,
  '/onboarding/pepp-beneficiaries': duringOnboarding('/onboarding/pepp-beneficiaries', {
    investment_reason: 'pepp',
    residence: 'PL',
    beneficiaries: [['Anna', 'Wiśniewska', 100, 'pesel', '72081500024']],
  }),
  '/onboarding/pepp-kid': duringOnboarding('/onboarding/pepp-kid', { investment_reason: 'pepp' }),
  '/onboarding/personal-data': openPersonalData,
  '/onboarding/registration': duringOnboarding('/onboarding/registration'),
  '/onboarding/validation': duringOnboarding('/onboarding/validation'),
  '/onboarding/contract': duringOnboarding('/onboarding/contract', { step_finished: 'verification' }),
  '/onboarding/payment': duringOnboarding('/onboarding/payment', { step_finished: 'contract' }),
  '/authed/personal-data-change': changePersonalData,
  '/authed/verify-personal-data-change': async () => {
    await open('zuzana', '/authed/personal-data-change')
    await field('E-mail').fill('zuzana.nova@example.test') // also asks for a code from an e-mail
    await button('Požiadať o zmenu').click()
  },
  '/menu/authed/investment-change-verify': async () => {
    await open('zuzana', '/menu/authed/investment-plan-change')
    await button('Chcem zmenu plánu').click()
  },
  '/menu/authed/pepp-beneficiaries-change-verify': async () => {
    await changeBeneficiaries()
    await button('Pokračovať').click()
  },
  '/life-insurance/package': duringPurchase('package'),
  '/life-insurance/health-questionnaire': duringPurchase('health-questionnaire'),
  '/life-insurance/authorized-persons': duringPurchase('authorized-persons'),
  '/life-insurance/summary': duringPurchase('summary'),
  '/life-insurance/contracts': async () => {
    await beginInsurance('/life-insurance/summary')
    await tick(/súhlasím s poistnými podmienkami/)
    await button('Pokračovať').click()
  },
  '/life-insurance/verify': async () => {
    await open('zuzana', '/life-insurance/cancellation')
    await button('Požiadať o zrušenie').click()
  },
  '/pfm/account/:id': '/pfm/account/1102',
  '/pfm/account/:id/delete': '/pfm/account/1102/delete',
  '/pfm/budgets/budget-detail': async () => {
    await open('zuzana', '/pfm/budgets')
    await button(/^(Jedlo|Food)/).click()
  },
  '/pfm/budgets/budgets-subcategories': newBudget,
  '/pfm/budgets/create-budgets': async () => {
    await newBudget()
    await tick(/Ostatné|Other/)
    await button('Hotovo').click()
  },
}
