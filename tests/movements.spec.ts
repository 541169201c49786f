import {
  button,
  comeBackOn,
  expect,
  field,
  heading,
  open,
  page,
  sandbox,
  screen,
  scrollLikeIPhone,
  see,
  startOnFixedDay,
  stayAway,
  test,
  tick,
} from './app'

const movements = () => screen().getByRole('listitem')
const allTime = 'from=2000-01-01&to=2100-01-01'

test('a client finds the transactions of an account, filters them by type, and comes back to the same search', async () => {
  await startOnFixedDay()
  await open('zuzana', '/authed/accounts/2100401002')
  await button('Transakcie').click()
  await expect(field('Dátum od')).toHaveText('21. 11. 2026')
  await button('Pre Adamka').click()
  await button('Pokojný dôchodok').click()
  await expect(page).toHaveURL(/accounts\/2100401001\/transactions/)
  await button('Finančné pohyby').click()
  await button('Vyhľadať').click()

  await expect(heading('Finančné pohyby')).toBeVisible()
  await expect(movements()).toHaveText([/Vklad.*Trvalý príkaz.*150,00 €/, /Poplatok.*-14,20 €/])
  await button('Filter v transakciách').click()
  await tick('Vklad')
  await button('Použiť filter').click()
  await expect(movements()).toHaveText([/Poplatok/])
  await movements().getByRole('button').click()
  await expect(page.locator('ion-modal.show-modal')).toContainText('2. decembra 2026')
  await page.keyboard.press('Escape')

  await button('Späť').click()
  await expect(button('Finančné pohyby')).toHaveAttribute('aria-pressed', 'true')
  await expect(field('Dátum do')).toHaveText('22. 12. 2026')
})

test('a filter that fails to load shows an error, and a retry shows the types', async () => {
  await open('zuzana', '/menu/settings')
  await sandbox('POST faults', { path: '/api/v1/auth/accounts/*/transactions', status: 500, times: 2 })
  await page.evaluate(() => (location.hash = '/authed/accounts/2100401001/transactions/filter?category=F'))
  await button('Znova načítať').click()
  await expect(page.getByRole('checkbox', { name: 'Vklad' })).toBeChecked()
})

test('a repeated search finds the first deposit, which has arrived since the last search', async () => {
  await open('lucia', '/authed/accounts/2100403001/transactions?category=F')
  await button('Vyhľadať').click()
  await see('Pre zvolený filter nie sú dostupné žiadne transakcie')
  await sandbox('POST people/lucia/deposits', { account: '2100403001', amount: 50 })
  await sandbox('POST faults', { path: '/api/v1/auth/accounts/*/transactions', delay: 1000, times: 1 })
  await button('Späť').click()
  await button('Vyhľadať').click()
  await expect(movements()).toHaveText([/Vklad.*50,00 €/])
})

test('the next day, a search without a chosen last day also finds the new deposits', async () => {
  await startOnFixedDay()
  await open('lucia', '/authed/accounts/2100403001/transactions?category=F&from=2026-12-01')
  await expect(field('Dátum do')).toHaveText('22. 12. 2026')
  await comeBackOn('2026-12-23')
  await expect(field('Dátum do')).toHaveText('23. 12. 2026')
  await button('Vyhľadať').click()
  await see('Pre zvolený filter nie sú dostupné žiadne transakcie')

  await sandbox('PUT clock', { now: '2026-12-24T00:30:00+01:00' })
  await sandbox('POST people/lucia/deposits', { account: '2100403001', amount: 50 })
  await comeBackOn('2026-12-24')
  await expect(movements()).toHaveText([/Vklad.*50,00 €/])
  await button('Späť').click()
  await expect(field('Dátum od')).toHaveText('1. 12. 2026')
  await expect(field('Dátum do')).toHaveText('24. 12. 2026')
})

test('an end date before the start date is refused', async () => {
  await open('zuzana', '/authed/accounts/2100401001/transactions?from=2026-03-31&to=2026-03-31')
  await field('Dátum do').click()
  const days = page.getByRole('slider').first()
  await days.focus()
  await days.press('Home')
  await button('Použiť').click()
  await see('Zadali ste nesprávny rozsah dátumov')
  await expect(field('Dátum do')).toHaveText('31. 3. 2026')
})

test('a failed search shows the error of the server, and can be repeated', async () => {
  const fault = { path: '/api/v1/auth/accounts/*/transactions', status: 500, body: { error: 'Skúste o chvíľu.' } }
  const { id } = await sandbox('POST faults', fault)
  await open('zuzana', '/authed/accounts/2100401001/transactions?from=2026-03-31&to=2026-03-31')
  await button('Vyhľadať').click()
  await see('Skúste o chvíľu.')
  await sandbox(`DELETE faults/${id}`)
  await sandbox('POST faults', { ...fault, skip: 1, times: 2 }) // the types load, the transactions don't
  await button('Vyhľadať').click()
  await button('Znova načítať').click()
  await see('Pre zvolený filter nie sú dostupné žiadne transakcie')
})

/** Opens a list of 200 deposits: the oldest is 1 €, the newest 200 €. */
async function openLongList() {
  const { accounts } = await sandbox('GET people/zuzana')
  const day = (i: number) => new Date(Date.UTC(2020, 0, 1 + i)).toISOString().slice(0, 10)
  accounts[0].movements = Array.from({ length: 200 }, (_, i) => [day(i), 'DEP', i + 1])
  await sandbox('PATCH people/zuzana', { accounts })
  await open('zuzana', `/authed/accounts/2100401001/transactions/result?${allTime}&category=F&types=DEP`)
  await expect(movements().first()).toContainText('200,00 €')
}

test('older transactions load while the client scrolls', async () => {
  await openLongList()
  const oldest = movements().filter({ hasText: /Vklad *1,00 €/ })
  await page.mouse.move(200, 400)
  await expect(async () => {
    await page.mouse.wheel(0, 20_000)
    await expect(oldest).toBeVisible({ timeout: 500 })
  }).toPass()
})

test('a client who comes back to the list finds a new transaction in it, and the same rows on the screen', async () => {
  await scrollLikeIPhone()
  await openLongList()
  const seen = movements().filter({ hasText: /Vklad *150,00 €/ })
  await page.mouse.move(200, 400)
  await expect(async () => {
    await page.mouse.wheel(0, 1500)
    await expect(seen).toBeInViewport({ timeout: 500 })
  }).toPass()
  const place = async () => Math.round((await seen.boundingBox())!.y)
  const before = await place()

  await stayAway(20, () => sandbox('POST people/zuzana/deposits', { account: '2100401001', amount: 777 }))
  await expect(movements().first()).toContainText('777,00 €')
  await expect.poll(place).toBe(before)
})
