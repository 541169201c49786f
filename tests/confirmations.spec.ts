import { expect, startLocked, test, typePin } from './app'

const decisions = (requests: { method: string; path: string }[]) =>
  requests.flatMap(({ method, path }) => (method === 'PUT' ? [path.split('/verifications/')[1]] : []))

test('a push with a confirmation opens it, and the decision reaches the server', async ({ page, sandbox }) => {
  await startLocked(page, sandbox, 'marek')
  await typePin(page, '1234')
  await expect(page).toHaveURL(/#\/authed\/accounts$/)
  await expect.poll(async () => (await page.evaluate(() => phone.state())).topics.length).toBe(8)

  await page.evaluate(() => phone.background())
  const { hash } = await sandbox('POST people/marek/confirmations')
  const delivered = () => page.evaluate(async () => (await phone.state()).delivered[0]?.id)
  await expect.poll(delivered).toBeTruthy()
  await page.evaluate((id) => phone.tap(id!), await delivered())
  await page.getByRole('button', { name: 'Prijať' }).click()
  await expect(page.getByText('Požiadavka úspešne autorizovaná')).toBeVisible()
  await expect(page).toHaveURL(/#\/authed\/accounts$/)
  expect(decisions(await sandbox('GET requests'))).toEqual([`${hash}/confirm`])
})

test('a decision whose answer is lost counts once the service knows of it', async ({ page, sandbox }) => {
  await startLocked(page, sandbox, 'marek', '/authed/fullscreen/confirmation?hash=confirm-marek-1')
  const lost = { method: 'PUT', path: '/api/v1/auth/verifications/**', times: 1, status: 504 }
  await sandbox('POST faults', lost)
  await typePin(page, '1234')
  await page.getByRole('button', { name: 'Prijať' }).click()
  await expect(page.getByText('nájdete ju na domovskej obrazovke')).toBeVisible()
  await page.getByRole('button', { name: 'Čakajúce potvrdenie' }).click()
  await page.getByRole('button', { name: 'Dokončiť' }).click()

  await sandbox('POST faults', { ...lost, apply: true })
  await page.getByRole('button', { name: 'Prijať' }).click()
  await expect(page.getByText('Požiadavka úspešne autorizovaná')).toBeVisible()
})

test('a confirmation tapped on a locked phone waits for the PIN; a decision that fails says so', async ({
  page,
  sandbox,
}) => {
  await startLocked(page, sandbox, 'marek')
  await expect(page.getByRole('heading', { name: 'Dobrý deň' })).toBeVisible()
  await page.evaluate(() => {
    phone.background()
    phone.tap(phone.push({ title: 'Čakajúce potvrdenie', data: { navigate: '2fa', hash: 'confirm-marek-1' } }))
  })
  await typePin(page, '1234')
  await expect(page).toHaveURL(/confirmation\?hash=confirm-marek-1$/)
  await sandbox('POST faults', { method: 'PUT', path: '/api/v1/auth/verifications/**', status: 500 })
  await page.getByRole('button', { name: 'Zamietnuť' }).click()
  await expect(page.getByText('Pri autorizácii nastala chyba')).toBeVisible()
  await expect(page).toHaveURL(/guest\/content$/)
  expect(decisions(await sandbox('GET requests'))).toEqual(['confirm-marek-1/cancel'])
})
