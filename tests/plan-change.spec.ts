import { button, choose, expect, field, heading, isAt, open, page, sandbox, screen, see, sent, test } from './app'

const address = '/menu/authed/investment-plan-change'
const box = (name: string) => page.getByRole('textbox', { name })
const share = () => page.getByRole('slider')
async function chooseAccount(shown: string, wanted: string) {
  await button(new RegExp(`^${shown}`)).click()
  await button(new RegExp(`^${wanted}`)).click()
}
async function typeCodes(sms: string, email?: string) {
  if (email) await field('Číslica 1').first().fill(email)
  await field('Číslica 1').last().fill(sms)
  await button('Odoslať žiadosť').click()
}

test('a plan is changed and confirmed with both codes, then waits for approval', async () => {
  await open('zuzana', address)
  await expect(share()).toHaveValue('80')
  await share().fill('60')
  await box('Výška nového vkladu').fill('1000')
  await box('Výška mesačných vkladov').fill('')
  await choose('V akej mene', 'CZK (Kč)')
  await see('219 463 Kč')
  await button('Pôvodné nastavenie').click()
  await expect(share()).toHaveValue('80')
  await see('8 779 €')
  await share().fill('60')
  await box('Výška mesačných vkladov').fill('200')
  await button('Chcem zmenu plánu').dblclick()

  await see('súhlasíte s novou investičnou stratégiou')
  expect(await sent('counseling')).toEqual([
    {
      account: { number: '2100401001' },
      json: { strategy_ratio_limit: 8 },
      ...{ strategy_ratio: 6, currency_code: 'EUR', onetime_amount_new: 0, monthly_amount: 200 },
      ...{ target_amount: 260000, years_planned: 29, with_investment_profile_and_strategy_changes: false },
      ...{ expected_avg: expect.any(Number), expected_max: expect.any(Number), expected_min: expect.any(Number) },
    },
  ])
  await typeCodes('123', '5678')
  await see('Zadajte platný kód')
  await typeCodes('4321')
  await see('Nesprávny kód.')
  await button('Poslať znovu').click()
  await see('SMS odoslaná')
  await sandbox('POST faults', { path: '/api/v1/auth/settings/verification/**', times: 1, apply: true, status: 504 })
  await typeCodes('1234')
  await see('Žiadosť o zmenu stratégie bola zaregistrovaná')
  await isAt('/menu/settings')

  await button('Správa účtu').click()
  await button('Poradenstvo').click()
  await see('Evidujeme neschválený súhlas')
  await expect(screen().locator('form')).toHaveAttribute('inert')
  await sandbox('POST people/zuzana/approve')
  await chooseAccount('Pokojný dôchodok', 'Pre Adamka')
  await expect(share()).toHaveValue('90')
  await chooseAccount('Pre Adamka', 'Pokojný dôchodok')
  await expect(share()).toHaveValue('60')
})

test('what the service refuses stands at its field, and nothing typed is lost', async () => {
  await open('marek', `${address}?accountNumber=2100407002`)
  await see('maximálne 1 žiadosť o zmenu stratégie za týždeň')
  await box('Výška mesačných vkladov').fill('200000')
  await button('Chcem zmenu plánu').click()
  await expect(box('Výška mesačných vkladov')).toHaveAccessibleDescription(/Suma je príliš vysoká/)
  await expect(box('Výška mesačných vkladov')).toHaveValue('200 000')
  await box('Výška mesačných vkladov').fill('50')
  await share().fill('30')
  await button('Chcem zmenu plánu').click()
  await see('Stratégiu môžete zmeniť iba raz za týždeň.')
  await expect(share()).toHaveValue('30')
})

test('of a pension product the service projects the plan, with what the account holds', async () => {
  await sandbox('PATCH people/ivana', { profile: { locale: 'sk' } })
  await open('ivana', `${address}?accountNumber=2100405002`)
  await see('Očakávaný PEPP dôchodok')
  await choose('Odporúčaná stratégia', 'Konzervatívny')
  await button('Chcem zmenu plánu').click()
  await heading('Overenie SMS').waitFor()
  expect(await sent('counseling')).toMatchObject([{ strategy_ratio: 8, onetime_amount_new: null, years_planned: 19 }])
})

test('a plan that fails to load can be asked for again; without an account that has one there is none', async () => {
  await sandbox('POST faults', { path: '/api/v1/auth/account/*/counseling', times: 1, status: 500 })
  await open('zuzana', address)
  await button('Znova načítať').click()
  await see('Návrh investičného plánu')
  await open('emily', address)
  await see('Momentálne nemáte dostupné žiadne účty')
  await isAt('/authed/accounts')
})
