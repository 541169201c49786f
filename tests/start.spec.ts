import { expect, restart, startLocked, test, typePin } from './app'

test('without a word from the servers the app starts all the same, with what the phone remembers', async ({
  page,
  sandbox,
}) => {
  await sandbox('PATCH people/zuzana', { profile: { locale: 'en' } }) // whether English has the coach, a server says
  await startLocked(page, sandbox, 'zuzana')
  await typePin(page, '1234')
  const stands = async () => {
    await expect(page.getByRole('heading', { name: 'Zuzana' })).toBeVisible()
    await expect(page.getByRole('button', { name: 'Coach', exact: true })).toBeVisible()
    await expect(page.locator('ion-content')).toContainText('11 874,42 €')
  }
  await stands()
  await sandbox('POST faults', { path: '/**', kind: 'silent' })
  await restart(page)
  await typePin(page, '1234')
  await stands()
})

test("a client's record that fails at the start comes with the home screen", async ({ page, sandbox }) => {
  const record = { path: '/api/v1/auth/client', status: 500 }
  await sandbox('POST faults', { ...record, times: 2 })
  await startLocked(page, sandbox, 'zuzana')
  const refused = async () => (await sandbox('GET requests')).filter(({ path }: typeof record) => path === record.path)
  await expect.poll(refused).toHaveLength(2)
  await typePin(page, '1234')
  await expect(page.getByRole('heading', { name: 'Zuzana' })).toBeVisible()
  await expect(page.getByRole('button', { name: 'Kouč', exact: true })).toBeVisible()
})

test('what the server changed in the texts comes with the next screen, and then stands there from the start', async ({
  page,
  sandbox,
}) => {
  await sandbox('PUT translations', { 'KEY.APP.Dobrý deň': { sk: 'Vitajte' }, 'KEY.APP.Domov': { sk: 'Prehľad' } })
  await startLocked(page, sandbox, 'zuzana')
  await typePin(page, '1234')
  await expect(page.getByRole('button', { name: 'Prehľad', exact: true })).toBeVisible()
  await restart(page)
  await expect(page.getByRole('heading', { name: 'Vitajte' })).toBeVisible()
})
