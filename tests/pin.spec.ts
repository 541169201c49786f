import { expect, restart, startLocked, test, typePin } from './app'

test('unlocking leads back to where one wanted to go', async ({ page, sandbox }) => {
  await startLocked(page, sandbox, 'zuzana', '/pfm/budgets?rule=1')
  await expect(page.getByRole('heading', { name: 'Dobrý deň' })).toBeVisible()
  await typePin(page, '9999')
  await expect(page.getByText('Zadali ste nesprávny PIN')).toBeVisible()
  await typePin(page, '1234')
  await expect(page).toHaveURL(/pfm\/budgets\?rule=1$/)
})

test('the app is locked after a minute away, not before', async ({ page, sandbox }) => {
  await startLocked(page, sandbox, 'zuzana')
  await typePin(page, '1234')
  await expect(page).toHaveURL(/#\/authed\/accounts$/)
  await page.clock.install()
  let ahead = 0
  const stayAway = async (seconds: number) => {
    await page.evaluate(() => phone.background())
    await page.clock.setSystemTime(Date.now() + (ahead += seconds * 1000))
    await page.evaluate(() => phone.foreground())
  }
  await stayAway(59)
  await expect(page).toHaveURL(/#\/authed\/accounts$/)
  await stayAway(60)
  await expect(page.getByRole('heading', { name: 'Dobrý deň' })).toBeVisible()
  await typePin(page, '1234')
  await expect(page).toHaveURL(/#\/authed\/accounts$/)
})

test('a known face needs no PIN; whoever would rather type may', async ({ page, sandbox }) => {
  await startLocked(page, sandbox, 'zuzana', '/', true)
  await expect(page).toHaveURL(/#\/authed\/accounts$/)
  await page.evaluate(() => phone.set({ verify: 'no' }))
  await restart(page)
  await page.getByRole('button', { name: 'Biometricky' }).click()
  await typePin(page, '1234')
  await expect(page).toHaveURL(/#\/authed\/accounts$/)
})
