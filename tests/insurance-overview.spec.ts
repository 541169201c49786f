import {
  back,
  button,
  expect,
  field,
  holdResponse,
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

const opened = async () => (await phoneState()).opened

test.describe('paying the premium', () => {
  test('opens the banking app with all bank details', async () => {
    await open('zuzana', '/life-insurance/payment?isPayingNow=true')
    await page.evaluate(() => phone.set({ bankingApps: true }))
    await see('SK48 9999 0000 0090 0000 0011')
    await see('3,23 €')
    await button('Zaslať platbu').click()
    const link = '?V=1&IBAN=SK4899990000009000000011&AM=3.23&CC=EUR&PI=%2FVS2100401005%2FSS%2FKS&MSG=Kelvo%20-%20'
    await expect.poll(opened).toMatchObject([{ how: 'system', url: expect.stringContaining(link) }])
    await isAt('/life-insurance/payment?isPayingNow=true')
  })

  test('leads to the overview if there is no banking app', async () => {
    await open('zuzana', '/life-insurance/payment')
    await expect(page.getByLabel('7 / 7')).toBeVisible()
    await page.evaluate(() => phone.set({ bankingApps: false }))
    await button('Zaslať platbu').click()
    await isAt('/life-insurance/overview')
    await expect.poll(opened).toHaveLength(1)
  })

  test('does not start without the bank details, and the screen shows why', async () => {
    const body = { error: 'Platobné údaje pripravujeme.' }
    await sandbox('POST faults', { path: '/api/v1/auth/insurance/payment', status: 500, body })
    await open('zuzana', '/life-insurance/payment?isPayingNow=true')
    await expect(screen()).toContainText(body.error)
    await button('Zaslať platbu').click()
    await expect(page.locator('ion-toast').getByText(body.error)).toBeVisible()
    expect(await opened()).toEqual([])
    await sandbox('DELETE faults')
    await button('Znova načítať').click()
    await see('3,23 €')
  })
})

test('the overview shows the insurance and opens its payments', async () => {
  await open('zuzana', '/life-insurance/overview')
  await see('Balík M')
  await see(/^Dátum splatnosti: 15\.\d\d\.\d{4}$/)
  await expect(screen()).toContainText(/01\.\d\d\.\d{4} - 3[01]\.\d\d\.\d{4}/)
  await expect(screen()).toContainText('Adam Horváth')
  await button('Zaplatiť teraz').click()
  await button('Zaplatiť neskôr').click()
  await isAt('/life-insurance/overview')
  await button('Zobraziť platby').click()
  await isAt('/authed/accounts/2100401005/transactions?category=F')
})

test('a client who asked to cancel the insurance can no longer change it', async () => {
  await open('zuzana', '/menu/settings')
  await page.goto('/#/life-insurance/overview')
  await button('Zrušiť poistenie').click()
  await button('Požiadať o zrušenie').click()
  await isAt('/life-insurance/verify?isCancelingInsurance=true')
  expect(await sent('cancel')).toEqual([{ consents: { remove: 1 } }])
  await field('Číslica 1').fill('1234')
  await button('Pokračovať').click()
  await isAt('/life-insurance/overview')
  await see('Stav žiadosti: odoslaná')
  for (const gone of ['Zmeniť balík', 'Zaplatiť teraz', 'Zmeniť oprávnené osoby', 'Zrušiť poistenie'])
    await expect(button(gone)).toHaveCount(0)
  await back() // does not open the finished steps again
  await isAt('/menu/settings')
})

test('a lost response to the SMS code counts as confirmed, but a wrong code does not', async () => {
  await open('zuzana', '/life-insurance/cancellation')
  await button('Požiadať o zrušenie').click()
  await isAt('/life-insurance/verify?isCancelingInsurance=true')
  const { insurance } = await sandbox('GET people/zuzana')
  await sandbox('PATCH people/zuzana', { insurance: { ...insurance, amount: 30_000 } }) // another change
  await field('Číslica 1').fill('9999')
  await button('Pokračovať').click()
  await see('Nesprávny kód.')
  await isAt('/life-insurance/verify?isCancelingInsurance=true')

  const path = '/api/v1/auth/insurance/change/verification/verify'
  await sandbox('POST faults', { path, status: 504, apply: true, times: 1 })
  await sandbox('POST faults', { path: '/api/v1/auth/insurance', status: 504, times: 2 })
  await field('Číslica 1').fill('1234')
  await button('Pokračovať').click()
  await see('Služba neodpovedá.')
  const loaded = page.waitForResponse(/auth\/insurance\?/)
  await stayAway(61)
  await typePin(page, '1234')
  await loaded // the new data already shows the cancellation
  await button('Pokračovať').click()
  await isAt('/life-insurance/overview')
  await see('Stav žiadosti: odoslaná')
})

test('a client who opens another screen while the request is confirmed sees the result there', async () => {
  await open('zuzana', '/life-insurance/cancellation')
  await button('Požiadať o zrušenie').click()
  await field('Číslica 1').fill('1234')
  const confirmed = await holdResponse('/change/verification/verify', 'POST')
  await button('Pokračovať').click()
  await confirmed.isRequested()
  await page.evaluate(() => {
    phone.background()
    phone.tap(phone.push({ title: 'Kontakt', data: { navigate: 'menu_contact' } }))
  })
  await isAt('/menu/contact')
  await confirmed.arrive()
  await see('Požiadavka úspešne autorizovaná')
  await isAt('/menu/contact')
  await back() // does not close the app
  await isAt('/life-insurance/overview')
})

test('an insurance without answers and beneficiaries can be shown and changed', async () => {
  const data = { amount: 60_000, package_key: 'm', signed_at: '2024-09-04 00:00:00', account: null }
  const empty = { questionnaire: null, beneficiaries: null, payment_periods: null }
  await sandbox('POST faults', { path: '/api/v1/auth/insurance', body: { data: { ...data, ...empty } } })
  await open('zuzana', '/life-insurance/overview')
  await button('Zmeniť oprávnené osoby').click()
  await see(/Ak neuvediete žiadnu oprávnenú osobu/)
  await back()
  await button('Zmeniť balík').click()
  await page.getByRole('slider').fill('80000')
  await tick('Mám iba teoretické znalosti')
  await button('Pokračovať').click()
  await see('Cukrovka')
})

test('a client can see and pay the insurance of a host, but not change it', async () => {
  await open('ivana')
  await button('Ivana').click()
  await button('Zuzana Horváthová').click()
  await button('Životné poistenie').first().click()
  await see('Balík M')
  await see('Dátum splatnosti')
  for (const change of ['Zmeniť balík', 'Zmeniť oprávnené osoby', 'Zrušiť poistenie'])
    await expect(button(change)).toHaveCount(0)
  await button('Zaplatiť teraz').click()
  await see('2100401005')
})

test('a premium that fails to load can be loaded again', async () => {
  await sandbox('POST faults', { path: '/api/v1/auth/insurance/payment-period/next', status: 500 })
  await open('zuzana', '/life-insurance/overview')
  await see('Došlo k chybe.')
  await expect(button('Znova načítať')).toBeVisible()
  await sandbox('DELETE faults')
  await button('Znova načítať').click()
  await see('Dátum splatnosti')
})

test('a next payment without dates shows only its amount', async () => {
  const body = { price_to_pay: '', date_due: null, date_from: null, date_to: null }
  await sandbox('POST faults', { path: '/api/v1/auth/insurance/payment-period/next', body })
  await open('zuzana', '/life-insurance/overview')
  const payments = page.locator('section', { has: page.getByRole('heading', { name: 'Moje platby' }) })
  await expect(payments).toHaveText(/^Moje platby\s*Zobraziť platby\s*0\s€\s*0\s€\s*Zaplatiť teraz$/)
})

for (const [person, address, text] of [
  ['zuzana', '/life-insurance/overview', 'Balík M'],
  ['lucia', '/life-insurance/overview', 'Chcem si založiť životné poistenie'],
  ['zuzana', '/life-insurance/summary', 'Prehľad poistenia'], // has no purchase to continue
  ['lucia', '/life-insurance/package', 'Súhlasím so spracúvaním'],
  ['zuzana', '/life-insurance/authorized-persons?isEditingBeneficiaries=true', 'Podiel na plnení'],
] as const)
  test(`if the insurance fails to load, ${person} can load it again on ${address}`, async () => {
    const { id } = await sandbox('POST faults', { path: '/api/v1/auth/insurance', status: 500 })
    await open(person, address)
    await expect(button('Znova načítať')).toBeVisible()
    await isAt(address)
    await sandbox(`DELETE faults/${id}`)
    await button('Znova načítať')
      .click({ timeout: 5000 })
      .catch(() => {}) // on a slow machine, a request from the start of the app may have loaded it
    await see(text)
    await expect(page.getByLabel('1 / 7')).toHaveCount(address.endsWith('package') ? 1 : 0) // the header of a purchase
  })
