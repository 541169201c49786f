import { readFileSync } from 'node:fs'
import { Linter } from 'eslint'
import { startSize } from '../scripts/start-size.mjs'
import { button, expect, heading, page, restart, sandbox, screen, startLocked, test, typePin } from './app'

test('the start stays light, however many screens there are', async () => {
  expect(await startSize(page), 'kilobytes; what a tap needs is loaded at the tap').toBeLessThan(300)
})

test('without a word from the servers the app starts all the same, with what the phone remembers', async () => {
  await sandbox('PATCH people/zuzana', { profile: { locale: 'en' } }) // whether English has the coach, a server says
  await startLocked(page, sandbox, 'zuzana')
  await typePin(page, '1234')
  const stands = async () => {
    await expect(heading('Zuzana')).toBeVisible()
    await expect(button('Coach')).toBeVisible()
    await expect(screen()).toContainText('11 874,42 €')
  }
  await stands()
  await sandbox('POST faults', { path: '/**', kind: 'silent' })
  await restart()
  await typePin(page, '1234')
  await stands()
})

test("a client's record that fails at the start comes with the home screen", async () => {
  const record = { path: '/api/v1/auth/client', status: 500 }
  await sandbox('POST faults', { ...record, times: 2 })
  await startLocked(page, sandbox, 'zuzana')
  const refused = async () => (await sandbox('GET requests')).filter(({ path }: typeof record) => path === record.path)
  await expect.poll(refused).toHaveLength(2)
  await typePin(page, '1234')
  await expect(heading('Zuzana')).toBeVisible()
  await expect(button('Kouč')).toBeVisible()
})

test('what the server changed in the texts comes with the next screen, and stands from the next start on', async ({
  page,
}) => {
  await sandbox('PUT translations', { 'KEY.APP.Dobrý deň': { sk: 'Vitajte' }, 'KEY.APP.Domov': { sk: 'Prehľad' } })
  await startLocked(page, sandbox, 'zuzana')
  await typePin(page, '1234')
  await expect(button('Prehľad')).toBeVisible()
  await restart()
  await expect(heading('Vitajte')).toBeVisible()
})

test('on an Android that is too old for the app, a page says what to update', async ({ browser, baseURL }) => {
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
