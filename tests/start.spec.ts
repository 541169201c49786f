import { readFileSync } from 'node:fs'
import { Linter } from 'eslint'
import { MAX_START_SIZE, startSize } from '../scripts/start-size.mjs'
import { button, expect, heading, openNews, page, restart, sandbox, screen, startLocked, test, typePin } from './app'

test('the code that the start loads stays small', async () => {
  expect(await startSize(page), 'kilobytes; load code for a tap only at the tap').toBeLessThan(MAX_START_SIZE)
})

test('the app contains the licenses of its packages, its font and its flags', async () => {
  const text = async (file: string) => (await page.request.get(`/${file}`)).text()
  const packages = await text('licenses.md')
  for (const name of ['## vue-router', '## @phosphor-icons/core', '## @fontsource-variable/'])
    expect(packages).toContain(name)
  expect(await text('country-flag-icons/LICENSE')).toContain('The MIT License')
})

test('if the servers do not respond, the app starts with the data stored on the phone', async () => {
  await sandbox('PATCH people/zuzana', { profile: { locale: 'en' } }) // for English, the server decides whether the coach is shown
  await startLocked(page, sandbox, 'zuzana')
  await typePin(page, '1234')
  const showsAccounts = async () => {
    await expect(heading('Zuzana')).toBeVisible()
    await expect(button('Coach')).toBeVisible()
    await expect(screen()).toContainText('11 874,42 €')
  }
  await showsAccounts()
  await sandbox('POST faults', { path: '/**', kind: 'silent' })
  await restart()
  await typePin(page, '1234')
  await showsAccounts()
})

test('damaged data of an older version blocks no screen, even if the web storage refuses to write', async () => {
  const { token } = await sandbox('POST people/zuzana/token')
  const lists = ['Notifications', 'bookmarks', 'transactionSearchedAccounts', 'transactionSearchedDateRange']
  const preferences = Object.fromEntries(lists.map((key) => [key, '[null,17,{},"x"]']))
  await page.addInitScript(() => {
    localStorage.setItem('originalTransaction', '{"name":"Lekáreň"}')
    Storage.prototype.setItem = () => {
      throw new Error('QuotaExceededError')
    }
  })
  const holds = JSON.stringify({ secure: { JWT: token, userPin: '1234' }, preferences })
  await page.goto(`/?holds=${encodeURIComponent(holds)}`)
  await typePin(page, '1234')
  await openNews()
  await page.evaluate(() => (location.hash = '/pfm/transactions'))
  await expect(screen().getByRole('listitem').first()).toBeVisible()
  expect(await page.evaluate(() => Object.keys(localStorage)), 'unencrypted payments are deleted').toEqual([])
})

test("if the client's record fails to load at the start, the home screen loads it", async () => {
  const record = { path: '/api/v1/auth/client', status: 500 }
  await sandbox('POST faults', { ...record, times: 2 })
  await startLocked(page, sandbox, 'zuzana')
  const refused = async () => (await sandbox('GET requests')).filter(({ path }: typeof record) => path === record.path)
  await expect.poll(refused).toHaveLength(2)
  await typePin(page, '1234')
  await expect(heading('Zuzana')).toBeVisible()
  await expect(button('Kouč')).toBeVisible()
})

test('texts changed on the server are shown on the next screen, and everywhere after a restart', async ({ page }) => {
  await sandbox('PUT translations', { 'KEY.APP.Dobrý deň': { sk: 'Vitajte' }, 'KEY.APP.Domov': { sk: 'Prehľad' } })
  await startLocked(page, sandbox, 'zuzana')
  await typePin(page, '1234')
  await expect(button('Prehľad')).toBeVisible()
  await restart()
  await expect(heading('Vitajte')).toBeVisible()
})

test('on a phone with an old Android, a page explains what to update', async ({ browser, baseURL }) => {
  const userAgent = 'Mozilla/5.0 (Linux; Android 9; wv) AppleWebKit/537.36 Chrome/95.0.4638.50 Mobile Safari/537.36'
  const context = await browser.newContext({ userAgent, locale: 'hu-HU', baseURL })
  const page = await context.newPage()
  await page.goto('/old-web-view.html')
  await expect(page.getByText('Google Chrome')).toBeVisible()
  await expect(page.getByRole('link', { name: 'Frissítés' })).toHaveAttribute('href', /id=com\.android\.chrome$/)
  await context.close()

  const script = readFileSync('public/old-web-view.html', 'utf8').match(/<script>(.*)<\/script>/s)![1]!
  const oldSyntax = { languageOptions: { ecmaVersion: 5, sourceType: 'script' } } as const
  expect(new Linter().verify(script, oldSyntax)).toEqual([])
})
