import { button, expect, field, heading, inSheet, open, page, sandbox, stayAway, test, tick, typePin } from './app'

const press = (...keys: string[]) =>
  keys.reduce((before, key) => before.then(() => page.keyboard.press(key)), Promise.resolve())

test('a new screen gets the focus and is announced with its title', async () => {
  await open('zuzana')
  for (const [tab, title] of [
    ['Obsah', 'Obsah'],
    ['Kouč', 'Finančný kouč'],
  ] as const) {
    await page.getByRole('navigation').getByRole('button', { name: tab }).click()
    await expect(page.getByRole('group', { name: title, exact: true })).toBeFocused()
  }
})

for (const [address, send, wrong] of [
  ['/authed/password-change', 'Potvrdiť zmenu', 'Aktuálne heslo'],
  ['/menu/newsletter', 'Odoslať', 'E-mail'],
  ['/pfm/cash-balance?currency=EUR', 'Vytvoriť peňaženku', 'Nastavte si zostatok'],
] as const)
  test(`a form that can't be sent moves the focus to the first wrong field: ${address}`, async () => {
    await open('zuzana', address)
    if (send === 'Odoslať') await tick(/Súhlasím/)
    await button(send).click()
    await expect(field(wrong)).toBeFocused()
  })

test('a refused request gives the focus back to the button that sent it', async () => {
  await open('zuzana', '/authed/password-change')
  await field('Aktuálne heslo').fill('Nesprávne1')
  await field('Nové heslo').first().fill('Investujem2')
  await field('Potvrďte nové heslo').fill('Investujem2')
  await button('Potvrdiť zmenu').click()
  await expect(page.locator('ion-toast')).toBeVisible()
  await expect(button('Potvrdiť zmenu')).toBeFocused()
})

test('a refused request from a sheet gives the focus back to the button that opened the sheet', async () => {
  await open('zuzana', '/menu/call-contact')
  await sandbox('POST faults', { path: '/api/v1/call-request/create', status: 422, delay: 1000 })
  await button('Naplánovať hovor').click()
  await inSheet('Naplánovať hovor').click()
  await expect(page.locator('ion-toast')).toBeVisible()
  await expect(button('Naplánovať hovor')).toBeFocused()
})

test('if the button that opened a sheet is gone, the focus moves to the screen', async () => {
  await open('zuzana', '/pfm/dashboard')
  await button('Pridať').click()
  await button('Výdavok').click()
  await inSheet('Hotovo').click({ trial: true }) // waits until the sheet is open
  await press('Escape')
  await expect(page.getByRole('group', { name: 'Finančný kouč', exact: true })).toBeFocused()
})

test('a sheet that was still opening when the app locked has the focus after the PIN', async () => {
  await open('zuzana', '/pfm/dashboard')
  await button('Pridať').click()
  await button('Výdavok').click()
  await stayAway(61)
  await typePin(page, '1234')
  await expect(page.locator('ion-modal:focus-within')).toBeVisible()
})

test('in a calendar the arrow keys skip days without a free time', async () => {
  await open('zuzana', '/menu/call-contact')
  await button('Dátum').click()
  await expect(page.locator('ion-modal.show-modal')).toBeFocused() // the sheet is open
  const days = page.locator('.days button:enabled')
  const offered = await days.count()
  await days.first().focus()
  for (let i = 1; i < offered; i++) await press('ArrowRight')
  await expect(days.last()).toBeFocused()
  await press('Escape')
  await expect(button('Dátum')).toBeFocused()
})

test('the wheels of the date picker have names in the language of the app', async () => {
  await open('zuzana', '/authed/personal-data-change')
  await page.getByRole('combobox', { name: 'Dátum narodenia' }).click()
  for (const name of ['deň', 'mesiac', 'rok']) await expect(page.getByRole('slider', { name })).toBeVisible()
})

test('the arrow keys move through the languages without choosing one', async () => {
  await open('zuzana', '/menu/language')
  const language = (name: string) => page.getByRole('radio', { name })
  await language('Slovenčina').focus()
  await press('ArrowDown', 'ArrowDown', 'ArrowDown')
  await expect(language('Polski')).toBeFocused()
  await expect(language('Slovenčina')).toBeChecked()
  await press('Space')
  await expect(heading('Wybór języka')).toBeVisible()
  await expect(language('Polski')).toBeFocused()
})

test('after an article is dismissed, the focus is on the next one', async () => {
  await open('zuzana')
  const top = page.locator(':not([inert]) > article')
  const title = await top.getByRole('button').first().locator('b').textContent()
  await top.getByRole('button', { name: `Zavrieť: ${title}` }).click()
  await expect(page.locator(':focus')).toHaveAccessibleName(/^Zavrieť: /)
  await expect(page.locator(':focus')).not.toHaveAccessibleName(`Zavrieť: ${title}`)
})

test('an open list closes when the focus leaves it', async () => {
  await open('zuzana', '/authed/accounts/2100401001')
  for (const [opener, entry] of [
    [button('Pokojný dôchodok').first(), 'Pre Adamka'],
    [button('Pridať'), 'Rýchly vklad'],
  ] as const) {
    await opener.click()
    await expect(button(entry)).toBeVisible()
    await press('Tab')
    await expect(opener).toHaveAttribute('aria-expanded', 'true') // now the focus is inside the list
    await button('Späť').focus()
    await expect(opener).toHaveAttribute('aria-expanded', 'false')
  }
})

test('a tap outside an open select closes it without an error', async () => {
  const errors: Error[] = []
  page.on('pageerror', (error) => errors.push(error))
  await open('zuzana', '/authed/personal-data-change')
  await page.getByRole('combobox', { name: 'Štátna príslušnosť' }).click()
  await expect(page.getByRole('listbox')).toBeVisible()
  await heading('Zmena osobných údajov').click()
  await expect(page.getByRole('listbox')).toHaveCount(0)
  expect(errors).toEqual([])
})

test('moving the slider of the insurance announces the new prices', async () => {
  await open('lucia', '/life-insurance/package')
  const said = page.getByRole('status').filter({ hasText: 'Balík S' })
  await page.getByRole('slider').press('ArrowRight')
  await expect(said).toHaveText(/^Balík S: [\d,]+\s€ Balík M/)
  const before = await said.textContent()
  await page.getByRole('slider').press('ArrowRight')
  await expect(said).not.toHaveText(before!)
})

test('the table of a chart stays open when another period is chosen', async () => {
  await open('zuzana')
  await page.getByText('Hodnoty v tabuľke').first().press('Enter')
  const firstDay = page.getByRole('table').first().getByRole('rowheader').first()
  const before = await firstDay.textContent()
  await button('Mesiac').click()
  await expect(firstDay).not.toHaveText(before!)
})
