import {
  back,
  button,
  expect,
  openLink,
  appIsClosed,
  heading,
  isAt,
  open,
  page,
  phoneState,
  sandbox,
  screen,
  see,
  startOnFixedDay,
  stayAway,
  test,
  typePin,
} from './app'

test('the lock adds no step to the history', async () => {
  await open('zuzana')
  await button('Pokojný dôchodok').click()
  await button('Transakcie').click()
  await expect(heading('Transakcie')).toBeVisible()
  await stayAway(61)
  await expect(heading('Dobrý deň')).toBeVisible()
  await openLink('activities/invoices')
  await typePin(page, '1234')
  await expect(heading('Dokumenty')).toBeVisible()

  await button('Späť').click()
  await expect(heading('Transakcie')).toBeVisible()
  await button('Späť').click()
  await expect(heading('Detail účtu')).toBeVisible()
  await back()
  await expect(heading('Zuzana')).toBeVisible()
  await back()
  await appIsClosed()
})

test('an accidental double tap goes back only once', async () => {
  await open('zuzana', '/pfm/dashboard')
  await button(/^Výdavky/).click()
  await button('Filter - Účet').click()
  await button('Hotovo').evaluate((done: HTMLElement) => [done.click(), done.click()])
  await expect(heading('Platby')).toBeVisible()
  await button('Späť').click()
  await isAt('/pfm/dashboard')
})

test('a client who leaves the PIN screen cannot go back to a locked screen without the PIN', async () => {
  await open('zuzana')
  await button('Pokojný dôchodok').click()
  await expect(button('Premenujte si účet')).toBeVisible()
  await stayAway(61)
  await expect(heading('Dobrý deň')).toBeVisible()
  await page.goBack()
  await expect(heading('Dobrý deň')).toBeVisible()
  await button('Späť').click()
  await expect(heading('Obsah')).toBeVisible()
  await back()
  await typePin(page, '1234')
  await expect(heading('Zuzana')).toBeVisible()
  await back() // the home screen is still the first one
  await appIsClosed()
})

test('after the session has ended, "back" closes the app instead of showing old data', async () => {
  await open('zuzana')
  await button('Pokojný dôchodok').click()
  await expect(button('Premenujte si účet')).toBeVisible()
  await see('Hodnoty v tabuľke') // the last response has arrived
  await sandbox('POST tokens/expire', { end: true })
  await button('Transakcie').click()
  await expect(heading('Obsah')).toBeVisible()
  await back()
  await appIsClosed()
})

test("going back never shows a client's own account as the host's, or the other way round", async () => {
  await open('ivana')
  await button('Novi auto').click()
  await expect(heading('Detail účtu')).toBeVisible()
  await button('Domov').click()
  await button('Ivana').click()
  await button('Zuzana Horváthová').click()
  await expect(heading('Zuzana')).toBeVisible()
  await page.goBack()
  await isAt('/authed/accounts') // the app leaves the client's own account at once
  await expect(heading('Zuzana')).toBeVisible()
  await expect(screen()).not.toContainText('Novi auto')

  await button('Pokojný dôchodok').click()
  await expect(button('Výber')).toBeDisabled()
  await openLink('activities/invoices')
  await expect(heading('Dokumenty')).toBeVisible()
  await button('Späť').click()
  await expect(heading('Ivana')).toBeVisible()
  await expect(screen()).toContainText('Novi auto')
  expect(Object.keys((await phoneState()).preferences)).not.toContain('cache_account_2100401001')
})

test('going back after a link skips the form that the link has closed', async () => {
  await startOnFixedDay()
  await open('zuzana', '/pfm/transactions')
  await button('REŠTAURÁCIA TRI PIVONKY').click()
  await button('Rozdeliť platbu').click()
  await expect(heading('Rozdeliť platbu')).toBeVisible()
  await openLink('activities/invoices')
  await expect(heading('Dokumenty')).toBeVisible()
  await button('Späť').click()
  await expect(heading('Detail platby')).toBeVisible()
  await button('Späť').click()
  await isAt('/pfm/transactions')
})
