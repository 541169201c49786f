import { back, button, expect, field, isAt, open, page, phoneState, sandbox, see, sent, test, tick } from './app'

/** Zuzana opens another account, for her pension. */
async function begin(residence: string, payout: string, address: string) {
  const more = { investment_reason: 'pepp', strategy_ratio: 10, residence, payout }
  await sandbox('POST people/zuzana/onboarding', { step_finished: 'verification', ...more })
  await open('zuzana', address)
}
const fail = (path: string, more = {}) => sandbox('POST faults', { path, status: 500, times: 1, ...more })

for (const [residence, payout, ...texts] of [
  [
    'SK',
    'onetime',
    'O aký produkt ide?',
    'Vy ste si zvolili: Jednorazové vyrovnanie',
    'Základný PEPP Slovenský podúčet',
  ],
  [
    'CZ',
    'combination',
    'O jaký produkt se jedná?',
    'Vy jste si zvolili: Kombinaci uvedených možností',
    '25 000 Kč jednorázově a následně 2 500 Kč měsíčně',
  ],
  [
    'HR',
    'monthly',
    'Kakav je ovo proizvod?',
    'Vi ste odabrali: Postupno povlačenje',
    'jednokratno 1 000 € a zatim mjesečno 100 €',
  ],
  [
    'PL',
    'onetime',
    'Czym jest ten produkt?',
    'Wybrano Wypłatę jednorazową',
    'Miesięczne kwoty zostały obliczone w oparciu o 10-letni horyzont czasowy.',
  ],
] as const)
  test(`a client in ${residence} sees the document in the language and with the figures of that country`, async () => {
    await begin(residence, payout, '/onboarding/pepp-kid?registeredUser=true')
    for (const text of texts) await see(text)
    await expect(page.locator('[aria-current=true]').first()).toHaveText('3')

    await page.setViewportSize({ width: 320, height: 700 })
    await page.addStyleTag({ content: 'html { font-size: 130% }' })
    expect(await page.locator('.page').evaluate((screen) => screen.scrollWidth)).toBe(320)
    const forms = page.locator('li.offered')
    const columns = new Set(await forms.evaluateAll((all) => all.map((form) => (form as HTMLElement).offsetLeft)))
    expect(columns.size, 'next to each other the long names would not fit').toBe(1)
  })

test('the document can be downloaded as a PDF, and the next step is the contract', async () => {
  await begin('SK', 'monthly', '/onboarding/pepp-kid?registeredUser=true')
  await fail('/api/v1/onboarding/*/docs/pepp-kid/base64', { times: 2 })
  const download = button('Stiahnite si PEPP KID do PDF')
  await download.click()
  await see('Došlo k chybe. Skúste neskôr.')
  expect((await phoneState()).openedFiles).toEqual([])
  await download.click()
  await expect.poll(async () => (await phoneState()).openedFiles).toHaveLength(1)

  await fail('/api/v1/onboarding/*/pepp-kid')
  await button('Rozumiem a pokračovať').click()
  await see('Došlo k chybe. Skúste neskôr.')
  await button('Rozumiem a pokračovať').click()
  await isAt('/onboarding/contract?registeredUser=true')
  await back()
  await isAt('/onboarding/pepp-kid?registeredUser=true')
  await see('O aký produkt ide?')
  await back()
  await isAt('/onboarding/validation?registeredUser=true')
})

test('the document is shown without its figures if they fail to load, and they can be loaded again', async () => {
  await fail('/api/v1/onboarding/*/pepp/projection', { times: 2 })
  await begin('SK', 'monthly', '/onboarding/pepp-kid')
  await see('O aký produkt ide?')
  await expect(page.locator('[aria-current=true]')).toHaveCount(0)
  await button('Znova načítať').click()
  await see('0.95')
  await expect(button('Znova načítať')).toBeHidden()
})

const person = (i: number) => page.getByRole('group', { name: `Oprávnené osoby: ${i}` })
async function fillIn(i: number, firstname: string, pct: string, pesel = '') {
  await person(i).getByLabel('Meno').fill(firstname)
  await person(i).getByLabel('Priezvisko').fill('Kowalska')
  await person(i)
    .getByLabel(/Podiel/)
    .fill(pct)
  if (pesel) await person(i).getByLabel('PESEL', { exact: true }).fill(pesel)
}
const next = () => button('Pokračovať').click()
const beneficiary = (firstname: string, pct: number, pesel: string) => ({
  firstname,
  surname: 'Kowalska',
  pct,
  pesel,
  no_pesel: null,
})

test('a client in Poland names the beneficiaries', async () => {
  await begin('PL', 'monthly', '/onboarding/pepp-beneficiaries?registeredUser=true')
  await next()
  await see('Vyberte aspoň jednu z možností')
  await tick(/konkrétnym ľuďom/)
  await expect(person(1).getByLabel(/Podiel/)).toHaveValue('100')
  await fillIn(1, 'Anna', '50', '72081500024')
  await button('Pridať ďalšiu osobu').click()
  await fillIn(2, 'Ewa', '20', '01211700028')
  await button('Pridať ďalšiu osobu').click()
  await fillIn(3, 'Zofia', '50')
  await person(3).getByText('Nemá PESEL.').click()
  await next()
  await see('Povinná hodnota.')
  expect(await sent('beneficiaries')).toEqual([])
  await person(3).getByLabel('Dátum narodenia').click()
  await button('Použiť').click()
  await person(2).getByRole('button', { name: 'Odobrať osobu' }).click()
  await expect(person(2).getByLabel('Meno')).toHaveValue('Zofia')

  await page.evaluate(() => (location.hash = '/onboarding/investment-plan'))
  await see('Investičný plán')
  await page.goBack() // the typed text is still there
  await expect(person(2).getByLabel('Meno')).toHaveValue('Zofia')
  await fail('/api/v1/onboarding/*/beneficiaries')
  await next()
  await see('Došlo k chybe. Skúste neskôr.')
  await next()
  await isAt('/onboarding/validation?registeredUser=true')
  const today = await page.evaluate(() => new Date().toLocaleDateString('sv'))
  const zofia = { firstname: 'Zofia', surname: 'Kowalska', pct: 50, birthdate: `${today}T00:00:00.000Z`, no_pesel: 1 }
  const body = { beneficiaries_type: 'custom', beneficiaries: [beneficiary('Anna', 50, '72081500024'), zofia] }
  expect(await sent('beneficiaries')).toEqual([body, body])

  await open('zuzana', '/onboarding/pepp-beneficiaries')
  await expect(person(2).getByLabel('Dátum narodenia')).toHaveText(today.split('-').reverse().join('.'))
  for (let i = 3; i <= 6; i++) await button('Pridať ďalšiu osobu').click()
  await see('Počet oprávnených osôb je najviac 5.')
  await tick(/dedičského práva/)
  await next()
  await isAt('/onboarding/validation')
  expect((await sent('beneficiaries')).at(-1)).toEqual({ beneficiaries_type: 'by-law' })
})

test('a client outside Poland skips the beneficiaries', async () => {
  await begin('CZ', 'monthly', '/onboarding/pepp-beneficiaries')
  await isAt('/onboarding/personal-data')
})

test('changed beneficiaries are confirmed with an SMS code, and then wait for approval', async () => {
  await sandbox('PATCH people/tomasz', { profile: { locale: 'sk' } })
  await open('tomasz', '/menu/authed/pepp-beneficiaries-change')
  await expect(person(2).getByLabel('Dátum narodenia')).toHaveText('17.02.2001')
  await person(1).getByRole('button', { name: 'Odobrať osobu' }).click()
  await expect(person(1).getByLabel('Meno')).toHaveValue('Piotr')
  await button('Pridať ďalšiu osobu').click()
  await next()
  await see('Problematické polia: Meno, Priezvisko')
  await fillIn(2, 'Ewa', '70', '01211700028')
  const path = '/api/v1/auth/settings/accounts/oipe/beneficiaries'
  await fail(path, { method: 'POST' })
  await next()
  await see('Došlo k chybe. Skúste neskôr.')
  await next()
  await see('Na vaše telefónne číslo +48500100104 sme zaslali SMS s overovacím kódom.')
  await back() // the typed text is still there
  await expect(person(2).getByLabel('Meno')).toHaveValue('Ewa')
  await next()
  const piotr = {
    firstname: 'Piotr',
    surname: 'Wiśniewski',
    pct: 30,
    birthdate: '2001-02-17T00:00:00.000Z',
    no_pesel: 1,
  }
  const beneficiaries = [piotr, beneficiary('Ewa', 70, '01211700028')]
  expect((await sent('oipe/beneficiaries')).at(-1)).toEqual({ beneficiaries_type: 'custom', beneficiaries })

  const refused = { path: '/api/v1/auth/settings/verification/**', status: 404, apply: true, times: 1 }
  await sandbox('POST faults', refused) // the phone had sent the code twice
  await field('Číslica 1').fill('1234')
  await button('Odoslať žiadosť').click()
  await see('Žiadosť o zmenu oprávnených osôb bola zaregistrovaná')
  await button('Správa účtu').click()
  await button('Oprávnené osoby').click()
  await see('Zmeny čakajú na schválenie, budeme vás informovať o ich schválení.')
  await expect(page.locator('form[inert]')).toBeVisible()

  await sandbox('POST people/tomasz/approve')
  await open('tomasz', '/menu/authed/pepp-beneficiaries-change')
  await expect(person(2).getByLabel('Meno')).toHaveValue('Ewa')
})

test('a client without beneficiaries can name one', async () => {
  const body = { beneficiaries_type: null, beneficiaries: null, pendingChangeRequest: null }
  await sandbox('POST faults', { path: '/api/v1/auth/settings/accounts/oipe/beneficiaries', body })
  await open('zuzana', '/menu/authed/pepp-beneficiaries-change')
  await tick(/konkrétn/)
  await button('Pridať ďalšiu osobu').click()
  await expect(person(1)).toBeVisible()
})
