import type { Page } from '@playwright/test'
import { expect, startLocked, stayAway, test, typePin } from './app'

const back = (page: Page) => page.evaluate(() => phone.back())
const hasLeft = async (page: Page) => (await page.evaluate(() => phone.state())).exited
const name = (page: Page, text: string) => page.getByRole('heading', { name: text })

test('the lock leaves no trace on the way back', async ({ page, sandbox }) => {
  await startLocked(page, sandbox, 'zuzana')
  await typePin(page, '1234')
  await page.getByRole('button', { name: 'Pokojný dôchodok' }).click()
  await page.getByRole('button', { name: 'Transakcie' }).click()
  await expect(name(page, 'Transakcie')).toBeVisible()
  await stayAway(page, 61)
  await expect(name(page, 'Dobrý deň')).toBeVisible()
  await page.evaluate(() => phone.open('https://www.kelvo.test/activities/invoices'))
  await typePin(page, '1234')
  await expect(name(page, 'Dokumenty')).toBeVisible()

  await page.getByRole('button', { name: 'Späť' }).click()
  await expect(name(page, 'Transakcie')).toBeVisible()
  await page.getByRole('button', { name: 'Späť' }).click()
  await expect(name(page, 'Detail účtu')).toBeVisible()
  await back(page)
  await expect(name(page, 'Zuzana')).toBeVisible()
  await back(page)
  await expect.poll(() => hasLeft(page)).toBe(true)
})

test('what a PIN keeps closed opens on no way back', async ({ page, sandbox }) => {
  await startLocked(page, sandbox, 'zuzana')
  await typePin(page, '1234')
  await page.getByRole('button', { name: 'Pokojný dôchodok' }).click()
  await expect(page.getByText('8 778,50 €')).toBeVisible()
  await stayAway(page, 61)
  await expect(name(page, 'Dobrý deň')).toBeVisible()
  await page.goBack()
  await expect(page).toHaveURL(/fullscreen\/pin$/)
  await expect(name(page, 'Dobrý deň')).toBeVisible()
  await page.getByRole('button', { name: 'Späť' }).click()
  await expect(name(page, 'Obsah')).toBeVisible()
  await back(page)
  await typePin(page, '1234')
  await expect(name(page, 'Zuzana')).toBeVisible()
})

test('a session that ends leaves no way back to what it showed', async ({ page, sandbox }) => {
  await startLocked(page, sandbox, 'zuzana')
  await typePin(page, '1234')
  await page.getByRole('button', { name: 'Pokojný dôchodok' }).click()
  await expect(page.getByText('8 778,50 €')).toBeVisible()
  await sandbox('POST tokens/expire', { end: true })
  await page.getByRole('button', { name: 'Transakcie' }).click()
  await expect(name(page, 'Obsah')).toBeVisible()
  await back(page)
  await expect.poll(() => hasLeft(page)).toBe(true)
})
