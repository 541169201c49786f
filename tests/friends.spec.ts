import {
  button,
  expect,
  field,
  heading,
  isAt,
  open,
  page,
  phoneState,
  sandbox,
  screen,
  see,
  sent,
  stayAway,
  test,
  tick,
  typePin,
} from './app'

const shared = async () => (await phoneState()).shared
const invitation = async () => (await shared()).at(-1)?.text ?? ''

test('a client invites friends: in another language, for a certain account, or with both discounts', async () => {
  await open('zuzana', '/authed/fullscreen/invite-friends')
  await page.evaluate(() => phone.set({ share: 'cancelled' }))
  await button('Odoslať pozvánku').click()
  await isAt('/authed/fullscreen/invite-friends')
  await page.evaluate(() => phone.set({ share: 'done' }))

  await button('Slovensky').click()
  await button('English').click()
  await button('Odoslať pozvánku').click()
  await see('Pozvánku sme úspešne odoslali')
  expect(await shared()).toEqual([
    {
      title: 'Pozvánka do Kelva',
      text: expect.stringMatching(/^I invest with Kelvo.*\n.*\/en\/invite\/1\/7D319369\?source=app$/),
    },
  ])

  await button('Odoslať ešte raz').click()
  await button('Pokojný dôchodok').click()
  await button('Darujem pozvanému aj moju zľavu').click()
  await stayAway(61)
  await typePin(page, '1234')
  await button('Odoslať pozvánku').click()
  await see('Pozvánku sme úspešne odoslali')
  expect(await invitation()).toMatch(/\/sk\/invite\/1\/C3B5\?source=app$/)
  await button('Zatvoriť').click()
  await isAt('/menu/settings')
})

test('if the text of the invitation fails to load, nothing is sent and the client can try again', async () => {
  const { id } = await sandbox('POST faults', { path: '/api/v1/invitations/texts', status: 500 })
  await open('zuzana', '/authed/fullscreen/invite-friends')
  await button('Odoslať pozvánku').click()
  await see('Došlo k chybe. Skúste neskôr.')
  expect(await shared()).toEqual([])
  await sandbox(`DELETE faults/${id}`)
  await button('Odoslať pozvánku').click()
  await see('Pozvánku sme úspešne odoslali')
})

test("the invitation screen shows the server's reason if the discounts fail to load", async () => {
  const error = 'Zľavy práve prepočítavame.'
  await sandbox('POST faults', { path: '/api/v1/auth/discounts/2100401001', status: 503, body: { error } })
  await open('zuzana', '/authed/fullscreen/invite-friends')
  await see(error)
})

test('on Android an invitation counts as sent when its text was copied', async () => {
  await page.goto('/?phone=android&share=cancelled')
  await open('zuzana', '/authed/fullscreen/invite-friends')
  await button('Odoslať pozvánku').click()
  await isAt('/authed/fullscreen/invite-friends')
  await page.evaluate(() => phone.set({ share: 'copied' }))
  await button('Odoslať pozvánku').click()
  await see('Pozvánku sme úspešne odoslali')
})

test('a Polish client always gives the discount away, and accounts in zloty have their own rules', async () => {
  await sandbox('PATCH people/tomasz', { profile: { locale: 'sk' } })
  await open('tomasz', '/authed/fullscreen/invite-friends')
  await see('Na produkty Rizoz aradazivi')
  await expect(button('Darujem pozvanému')).toBeHidden()
  await expect(page.getByText('Zvoľte si účet')).toHaveCount(0) // there is nothing to choose
  await button('Odoslať pozvánku').click()
  await see('Pozvánku sme úspešne odoslali')
  expect(await invitation()).toMatch(/\/sk\/invite\/1\/C3B8\?source=app$/)

  await page.goto('/#/authed/sales')
  await see(/1 000 zł/)
  await see('Zľavu za presun investície nie je možné uplatniť')
  await page.goto('/#/menu/authed/gift-cards-redeem')
  await see('č.ú. 2100404004') // only the pension product
})

test('the discounts of an account that is chosen again are loaded again', async () => {
  await open('zuzana', '/authed/sales')
  await see('Vitajte medzi nami')
  const choose = async (from: string, to: string) => {
    await button(from).first().click()
    await button(to).last().click()
  }
  await choose('Pokojný dôchodok', 'Pre Adamka')
  await expect(screen().getByText('Vitajte medzi nami')).toBeHidden()
  await sandbox('PATCH people/zuzana', { discounts: { sales: [['Vianočná zľava', 700, '2026-01-01', null]] } })
  await choose('Pre Adamka', 'Pokojný dôchodok')
  const discount = screen().getByRole('listitem').filter({ hasText: 'Vianočná zľava' })
  await expect(discount).toHaveText(/^Vianočná zľava\s*01\.01\.2026\s*700 €$/) // it has no end
})

test('wrong, used and expired gift codes are refused, and a valid one is redeemed once', async () => {
  await open('zuzana', '/authed/sales')
  await see('Vitajte medzi nami')
  await see('Zostávajú 2 roky')
  await button('Pokojný dôchodok').click()
  await button('Pre Adamka').click()
  await expect(screen().getByText('Vitajte medzi nami')).toBeHidden()

  await page.goto('/#/menu/authed/gift-cards-redeem')
  await button('Pokojný dôchodok').click()
  await button('Pre Adamka').click()
  await see('č.ú. 2100401002')
  await field('Zadajte svoj kód').fill('klvo')
  await stayAway(61) // to read the rest of the code in an e-mail
  await typePin(page, '1234')
  await expect(field('Zadajte svoj kód')).toHaveValue('klvo')
  await see('č.ú. 2100401002')
  const messages = {
    'klvo-2468': 'Kód bol zadaný v zlom formáte.',
    'klvo-1111-nula': 'Kód neexistuje.',
    'klvo-1357-star': 'Kód už bol použitý.',
    'klvo-0246-lani': 'Platnosť kódu vypršala.',
    'klvo 2468 darc': 'Poukážka bola úspešne uplatnená.',
  }
  // The app can't read the last response, but sees in the account's discounts that the code was redeemed.
  await sandbox('POST faults', { path: '/api/v1/auth/gift-cards/apply', kind: 'malformed', apply: true, skip: 3 })
  for (const [code, message] of Object.entries(messages)) {
    await field('Zadajte svoj kód').fill(code)
    await button('Uplatniť kód').dblclick()
    await see(message)
  }
  expect((await sent('gift-cards/apply')).at(-1)).toMatchObject({ code: 'klvo-2468-darc' })
  expect(await sent('gift-cards/apply')).toHaveLength(4)

  await page.goto('/#/authed/sales')
  await button('Pokojný dôchodok').click()
  await button('Pre Adamka').click()
  await see('Darčeková poukážka')
})

test('a guest subscribes to the newsletter and opens a demo account', async () => {
  await page.goto('/#/menu/newsletter')
  await expect(button('Odoslať')).toBeDisabled()
  await tick(/Súhlasím/)
  await button('Odoslať').click()
  await see('Je nutné zadať e-mail')
  await field('E-mail').fill('nova@example')
  await button('Odoslať').click()
  await see('Zadaný e-mail nie je v správnom tvare')
  await field('E-mail').fill('nova@example.test')
  await button('Odoslať').click()
  await see('Úspešne ste sa prihlásili na odber newslettera')
  expect(await sent('newsletter/signup')).toEqual([{ email: 'nova@example.test', language: 'sk' }])

  await page.goto('/#/guest/demo')
  await expect(heading('Jana Malá')).toBeVisible()
  await button('Pozrieť účet').first().click()
  await expect.poll(async () => (await phoneState()).opened.at(-1)?.url).toContain('/sk/demo-jana')
})
