import {
  back,
  button,
  expect,
  follow,
  hasLeft,
  heading,
  isAt,
  open,
  page,
  phoneState,
  sandbox,
  screen,
  see,
  stayAway,
  test,
  typePin,
} from './app'

test('the lock leaves no trace on the way back', async () => {
  await open('zuzana')
  await button('Pokojný dôchodok').click()
  await button('Transakcie').click()
  await expect(heading('Transakcie')).toBeVisible()
  await stayAway(61)
  await expect(heading('Dobrý deň')).toBeVisible()
  await follow('activities/invoices')
  await typePin(page, '1234')
  await expect(heading('Dokumenty')).toBeVisible()

  await button('Späť').click()
  await expect(heading('Transakcie')).toBeVisible()
  await button('Späť').click()
  await expect(heading('Detail účtu')).toBeVisible()
  await back()
  await expect(heading('Zuzana')).toBeVisible()
  await back()
  await hasLeft()
})

test('whoever taps twice goes one way back', async () => {
  await open('zuzana', '/pfm/dashboard')
  await button(/^Výdavky/).click()
  await button('Filter - Účet').click()
  await button('Hotovo').evaluate((done: HTMLElement) => [done.click(), done.click()])
  await expect(heading('Platby')).toBeVisible()
  await button('Späť').click()
  await isAt('/pfm/dashboard')
})

test('what the PIN keeps closed opens on no way back', async () => {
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
  await back() // the home screen is the first one, as before
  await hasLeft()
})

test('a session that ends leaves no way back to what it showed', async () => {
  await open('zuzana')
  await button('Pokojný dôchodok').click()
  await expect(button('Premenujte si účet')).toBeVisible()
  await see('Hodnoty v tabuľke') // the last call is answered
  await sandbox('POST tokens/expire', { end: true })
  await button('Transakcie').click()
  await expect(heading('Obsah')).toBeVisible()
  await back()
  await hasLeft()
})

test("no way back shows a host's account as one's own, nor one's own as the host's", async () => {
  await open('ivana')
  await button('Novi auto').click()
  await expect(heading('Detail účtu')).toBeVisible()
  await button('Domov').click()
  await button('Ivana').click()
  await button('Zuzana Horváthová').click()
  await expect(heading('Zuzana')).toBeVisible()
  await page.goBack()
  await expect(heading('Zuzana')).toBeVisible()
  await expect(screen()).not.toContainText('Novi auto')

  await button('Pokojný dôchodok').click()
  await expect(button('Výber')).toBeDisabled()
  await follow('activities/invoices')
  await expect(heading('Dokumenty')).toBeVisible()
  await button('Späť').click()
  await expect(heading('Ivana')).toBeVisible()
  await expect(screen()).toContainText('Novi auto')
  expect(Object.keys((await phoneState()).preferences)).not.toContain('cache_account_2100401001')
})

test('what a link has interrupted leaves no step that does nothing', async () => {
  await open('zuzana', '/pfm/transactions')
  await button('REŠTAURÁCIA TRI PIVONKY').click()
  await button('Rozdeliť platbu').click()
  await expect(heading('Rozdeliť platbu')).toBeVisible()
  await follow('activities/invoices')
  await expect(heading('Dokumenty')).toBeVisible()
  await button('Späť').click()
  await expect(heading('Detail platby')).toBeVisible()
  await button('Späť').click()
  await isAt('/pfm/transactions')
})
