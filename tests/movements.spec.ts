import type { Page } from '@playwright/test'
import { expect, startLocked, test, typePin } from './app'

type Sandbox = Parameters<typeof startLocked>[1]
async function open(page: Page, sandbox: Sandbox, start: string, person = 'zuzana') {
  await startLocked(page, sandbox, person, start)
  await typePin(page, '1234')
}
const button = (page: Page, name: string | RegExp) => page.getByRole('button', { name })
const movements = (page: Page) => page.locator('ion-content').getByRole('listitem')
const allTime = 'from=2000-01-01&to=2100-01-01'

test('from the account to its movements, narrowed by type, and back to the same search', async ({ page, sandbox }) => {
  await sandbox('PUT clock', { now: '2026-12-22T10:00:00+01:00' })
  await sandbox('POST reset')
  await page.clock.setFixedTime('2026-12-22T10:00:00+01:00')
  await open(page, sandbox, '/authed/accounts/2100401002')
  await button(page, 'Transakcie').click()
  await expect(page.getByLabel('Dátum od')).toHaveText('21. 11. 2026')
  await button(page, /^Pre Adamka/).click()
  await button(page, /^Pokojný dôchodok/).click()
  await expect(page).toHaveURL(/accounts\/2100401001\/transactions/)
  await button(page, 'Finančné pohyby').click()
  await button(page, 'Vyhľadať').click()

  await expect(page.getByRole('heading', { name: 'Finančné pohyby' })).toBeVisible()
  await expect(movements(page)).toHaveText([/Vklad.*Trvalý príkaz.*150,00 €/, /Poplatok.*-14,20 €/])
  await button(page, 'Filter v transakciách').click()
  await page.getByRole('checkbox', { name: 'DEP' }).click()
  await button(page, 'Použiť filter').click()
  await expect(movements(page)).toHaveText([/Poplatok/])
  await movements(page).getByRole('button').click()
  await expect(page.getByRole('listitem').filter({ hasText: 'Dátum' })).toContainText('2. decembra 2026')
  await page.keyboard.press('Escape')

  await button(page, 'Späť').click()
  await expect(button(page, 'Finančné pohyby')).toHaveAttribute('aria-pressed', 'true')
  await expect(page.getByLabel('Dátum do')).toHaveText('22. 12. 2026')
})

test('an end before the start is refused', async ({ page, sandbox }) => {
  await open(page, sandbox, '/authed/accounts/2100401001/transactions?from=2026-03-31&to=2026-03-31')
  await page.getByLabel('Dátum do').click()
  const days = page.getByRole('slider').first()
  await days.focus()
  await days.press('Home')
  await button(page, 'Použiť').click()
  await expect(page.getByText('Zadali ste nesprávny rozsah dátumov')).toBeVisible()
  await expect(page.getByLabel('Dátum do')).toHaveText('31. 3. 2026')
})

test('a service that refuses says so, and is asked again', async ({ page, sandbox }) => {
  const calls = { path: '/api/v1/auth/accounts/*/transactions', status: 500, body: { error: 'Skúste o chvíľu.' } }
  const { id } = await sandbox('POST faults', calls)
  await open(page, sandbox, '/authed/accounts/2100401001/transactions')
  await button(page, 'Vyhľadať').click()
  await expect(page.getByText('Skúste o chvíľu.')).toBeVisible()
  await sandbox(`DELETE faults/${id}`)
  await sandbox('POST faults', { ...calls, skip: 1, times: 1 })
  await button(page, 'Vyhľadať').click()
  await button(page, 'Znova načítať').click()
  await expect(page.getByText('Pre zvolený filter nie sú dostupné žiadne transakcie')).toBeVisible()
})

test('years of movements come as one scrolls', async ({ page, sandbox }) => {
  const { accounts } = await sandbox('GET people/zuzana')
  const day = (i: number) => new Date(Date.UTC(2020, 0, 1 + i)).toISOString().slice(0, 10)
  accounts[0].movements = Array.from({ length: 200 }, (_, i) => [day(i), 'DEP', i + 1])
  await sandbox('PATCH people/zuzana', { accounts })
  await open(page, sandbox, `/authed/accounts/2100401001/transactions/result?${allTime}&category=F&types=DEP`)
  await expect(movements(page).first()).toContainText('200,00 €')
  const oldest = movements(page).filter({ hasText: /Vklad *1,00 €/ })
  await page.mouse.move(200, 400)
  await expect(async () => {
    await page.mouse.wheel(0, 20_000)
    await expect(oldest).toBeVisible({ timeout: 500 })
  }).toPass()
})
