import {
  back,
  button,
  choose,
  expect,
  isAt,
  open,
  page,
  sandbox,
  screen,
  see,
  sent,
  stayAway,
  test,
  typePin,
} from './app'

const box = (name: string) => page.getByRole('textbox', { name })
const [once, monthly, years] = ['jednorazovej investície', 'pravidelnej investície', 'horizont v rokoch']

/** Zuzana, who already has accounts, opens another one and sees the proposed plan. */
async function propose(investment_reason: string) {
  await sandbox('POST people/zuzana/onboarding', { step_finished: 'analyse', investment_reason })
  await open('zuzana', '/onboarding/investment-plan?registeredUser=true')
  await see('Návrh investičného plánu')
}
const openAccount = async () => {
  await button('Otvoriť účet').click()
  await expect(page).not.toHaveURL(/investment-plan/)
}

test('a client changes the proposed plan, and finds the changes again when coming back to it', async () => {
  await propose('longterm_investment')
  const share = page.getByRole('slider')
  await expect(share).toHaveValue('80')
  await share.fill('50')
  await see('Vyvážená')
  await box(once).fill('2000')
  await box(monthly).fill('')
  await page.getByRole('link', { name: 'prečítať tu.' }).click()
  await expect(page).toHaveURL(/guest\/news\/255/)
  await back()
  await expect(share).toHaveValue('50')
  await button('Späť').click()
  await button('Pokračovať').click() // the answers have not changed, so the plan stays
  await expect(share).toHaveValue('50')
  await box(years).fill('5')
  await expect(share).toHaveAttribute('max', '50')
  await button('Upraviť').click()
  await box('Názov účtu').fill('Na chatu')
  await page.keyboard.press('Enter')
  await openAccount()
  await isAt('/onboarding/validation?registeredUser=true')
  const chosen = {
    portfolio_name: 'Na chatu',
    strategy_ratio: 5,
    years_planned: 5,
    onetime_amount: 2000,
    monthly_amount: 0,
    target_amount: 40000,
    expected_avg: 2549,
    expected_min: 2124,
    expected_max: 2881,
  }
  expect(await sent('portfolio')).toEqual([chosen])

  await button('Späť').click()
  await see('Na chatu')
  await button('Späť').click()
  await button('Pokračovať').click() // the answers have not changed
  await expect(share).toHaveValue('50')
  await see('Na chatu')
  await openAccount()
  expect(await sent('portfolio')).toEqual([chosen, chosen])
})

test('a shorter horizon lowers the share of stocks, but not while the client is still typing a longer one', async () => {
  await propose('longterm_investment')
  const share = page.getByRole('slider')
  const type = async (text: string) => {
    await box(years).fill('')
    await box(years).pressSequentially(text)
  }
  for (const key of ['End', 'Backspace', 'Backspace']) await box(years).press(key) // 10, 1, nothing
  await box(monthly).click()
  await type('20')
  await expect(share).toHaveValue('80')
  await type('5')
  await expect(share).toHaveValue('50')
  await share.fill('30') // from now on the share that the client chose is the limit
  await type('20')
  await expect(share).toHaveValue('30')
  await box(years).fill('')
  await box(monthly).click()
  await type('1') // shorter than the last horizon, although the field was empty
  await expect(share).toHaveValue('20')
  await type('0')
  await button('Otvoriť účet').click()
  await see('Minimálna povolená hodnota je 1')
  expect(await sent('portfolio')).toEqual([])
})

test("the pension shows the server's projection, with and without inflation", async () => {
  await propose('pepp')
  await see('Očakávaný PEPP dôchodok')
  const figure = page.locator('dd').first()
  const real = await figure.textContent()
  await page.getByRole('switch').click()
  await expect(figure).not.toHaveText(real!)
  await box(monthly).fill('250')
  await expect(page.locator('dd').nth(1)).toHaveText('64 000 €')
  await openAccount()
  expect(await sent('portfolio')).toMatchObject([
    { strategy_ratio: 8, years_planned: 21, onetime_amount: 1000, monthly_amount: 250 },
  ])
})

test('a pension plan is shown and sent only with the projection that belongs to it', async () => {
  const path = '/api/v1/onboarding/*/pepp/projection/graph-values/*'
  await propose('pepp')
  const figure = page.locator('dd').first()
  await expect(figure).toHaveText(/\d/)
  await sandbox('POST faults', { path, status: 500 })
  await box(monthly).fill('900')
  await expect(button('Znova načítať')).toBeVisible()
  await expect(figure).toBeHidden()
  await openAccount()

  await sandbox('DELETE faults')
  await button('Späť').click()
  await expect(figure).toBeVisible()
  await sandbox('POST faults', { path, delay: 1000 })
  const first = page.waitForResponse(/graph-values/)
  for (const typed of ['3', '30']) await box(monthly).fill(typed)
  await stayAway(61)
  await first
  await typePin(page, '1234')
  await expect(screen().locator('[aria-busy=true]')).toHaveCount(0) // it has loaded behind the PIN
  const requestCount = async () =>
    (await sandbox('GET requests')).filter((request: any) => /graph-values/.test(request.path)).length
  const before = await requestCount()
  for (const typed of ['2', '25', '250']) await box(monthly).fill(typed)
  await openAccount() // before the projection has loaded
  expect((await requestCount()) - before).toBe(2) // one for the first digit, one for the rest
  const amounts = { expected_avg: expect.any(Number), monthly_amount: 250 }
  expect(await sent('portfolio')).toMatchObject([{ expected_avg: null, monthly_amount: 900 }, amounts])
})

test('a plan is sent only after its projection has loaded', async () => {
  await sandbox('POST faults', { path: '/api/v1/portfolio/prediction/coefficients/*', delay: 2000 })
  await propose('longterm_investment')
  await openAccount()
  expect(await sent('portfolio')).toMatchObject([{ expected_avg: expect.any(Number) }])
})

test('a portfolio in zloty offers the strategies that its horizon allows', async () => {
  await propose('zloty_portfolio')
  await see('Vyvážený') // 80 % fits none of them
  await box(years).fill('2')
  await see('Konzervatívny')
  await box(years).fill('20')
  await see('Vyvážený')
  await choose('Odporúčaná stratégia', 'Konzervatívny')
  await see('Zvolená stratégia')
  await openAccount()
  expect(await sent('portfolio')).toMatchObject([{ strategy_ratio: 2, years_planned: 20 }])
})

test('a plan without an amount is not sent, and an error from the server is shown at its field', async () => {
  await propose('longterm_investment')
  await box(once).fill('')
  await box(monthly).fill('')
  await button('Otvoriť účet').click()
  await expect(page.getByText('Povinná hodnota.')).toHaveCount(2)
  expect(await sent('portfolio')).toEqual([])

  await box(monthly).fill('5')
  const error = { monthly_amount: ['Najmenej 20 €.'] }
  await sandbox('POST faults', { path: '/api/v1/onboarding/*/portfolio', status: 422, body: { error }, times: 1 })
  await button('Otvoriť účet').click()
  await see('Najmenej 20 €.')
  await expect(box(monthly)).toHaveValue('5')
  await openAccount()
})

test('a projection that fails to load can be loaded again', async () => {
  await sandbox('POST faults', { path: '/api/v1/portfolio/prediction/coefficients/*', status: 500 })
  await propose('longterm_investment')
  await see('Došlo k chybe. Skúste neskôr.')
  await sandbox('DELETE faults')
  await button('Znova načítať').click()
  await see('Odporúčaná stratégia')
})
