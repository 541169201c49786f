import {
  button,
  choose,
  expect,
  field,
  heading,
  holdResponse,
  inSheet,
  isAt,
  open,
  page,
  phoneState,
  sandbox,
  screen,
  see,
  sent,
  stayAway,
  test,
  typePin,
} from './app'

const categories = () => screen().locator('.money-list > li')
/** The number of screens in the history. After saving, deleting or closing, it must be the same as at the start. */
const historyLength = () => page.evaluate(() => history.state.position as number)
async function type(keys: string) {
  await button(/€ Upraviť$/).click()
  for (const key of keys) await page.getByRole('button', { name: key, exact: true }).click()
  await inSheet('Hotovo').click()
  await expect(page.locator('ion-modal.show-modal')).toHaveCount(0)
}
async function tapAll(names: string[]) {
  for (const name of names) await button(name).click()
}

test('the screen shows what the client owns and owes, its growth and its parts', async () => {
  await open('zuzana', '/pfm/net-worth')
  for (const text of ['144 067 €', '9 200 €', '6.82%']) await expect(screen()).toContainText(text)
  await expect(categories()).toHaveText([
    /^Nehnuteľnosti168 000 €/,
    /^Bankové účty16 905 €/,
    /^Dôchodok12 451 €/,
    /^Kelvo11 874 €/,
    /^Hnuteľný majetok8 400 €/,
    /^Investície a sporenie5 000 €/,
  ])
  await expect(page.getByRole('img', { name: /^Nehnuteľnosti 168 000 €, Bankové účty 16 905 €,/ })).toBeVisible()
  await button('Kelvo').click()
  await expect(categories().nth(3).getByRole('listitem')).toHaveText([
    /Hodnota/,
    /Pokojný dôchodok8 779 €/,
    /Vybrané akcie2 113 €/,
    /Nová kuchyňa600 €/,
    /Pre Adamka382 €/,
  ])
  await expect(button(/^Upraviť/)).toHaveCount(0)

  await button('Záväzky').click()
  await expect(screen()).toContainText('78 563 €To, čo dlžíte')
  await button('Hypotéka').click()
  await button(/^Hypotéka$/).click()
  await expect(categories().first()).toContainText('Splátka486,20 €Úrok3,4 % p.a.')

  await button('Mesiac').click()
  await expect(screen()).toContainText(/600 €.*0\.42%/)
})

test('the chart stays if the client taps a period before it has loaded', async () => {
  await open('zuzana', '/menu/settings')
  const history = await holdResponse('/api/v1/networth/history')
  await page.goto('/#/pfm/net-worth')
  await button('Mesiac').click({ force: true })
  await history.arrive()
  await expect(screen()).toContainText('9 200 €')
  await expect(button('Mesiac')).toBeVisible()
})

test('a Polish client sees amounts in zloty, and the details of a lease', async () => {
  await open('tomasz', '/pfm/net-worth')
  for (const text of ['545 446 zł', '583 846 zł']) await expect(screen()).toContainText(text)
  await expect(categories()).toHaveText([/^Nehnuteľnosti520 000 zł/, /^Kelvo49 595 zł/, /^Bankové účty14 251 zł/])
  await button('Záväzky').click()
  await button('Leasing').click()
  await button('Upraviť: Leasing auta').click()
  await expect(button('Kategória')).toContainText('Operatívny leasing')
  await expect(field('Leasingová spoločnosť')).toHaveValue('Przykład Leasing')
})
test("an asset without a currency is shown in the client's currency", async () => {
  const car = { id: 901, category: 4, name: 'Auto', value: 1500, movables_type: 1, currency: null }
  const assets = [car, { ...car, id: 902, name: 'Čln', currency: 'GBP' }]
  await sandbox('PATCH people/karel', { finance: { assets } })
  await open('karel', '/pfm/net-worth')
  await button('Hnuteľný majetok').click()
  await expect(
    categories().filter({ hasText: 'Auto' }).getByRole('listitem').filter({ hasText: 'Auto' }),
  ).toContainText('1 500 Kč')
  await button('Upraviť: Auto').click()
  await expect(button('1 500,00 Kč')).toBeVisible()
  const currency = page.getByRole('combobox', { name: 'Mena' })
  await expect(currency).toHaveText('CZK (Kč)')

  await button('Späť').click() // the client must choose another currency if the form doesn't offer the stored one
  await button('Hnuteľný majetok').click()
  await button('Upraviť: Čln').click()
  await expect(currency).toHaveText('')
  await button('Upraviť').last().click()
  await see('Toto pole je povinné.')
})
test('a client without assets and debts sees 0 €', async () => {
  await open('reka', '/pfm/net-worth')
  const amount = '(0 €){2}' // once for screen readers
  await expect(screen()).toHaveText(RegExp(`^(Čistý majetok)?Váš čistý majetok${amount}Pridať majetok/záväzok$`))
})

test('the chart stays while the net worth loads again', async () => {
  await open('zuzana', '/pfm/net-worth')
  const chart = await screen().locator('canvas').first().elementHandle()
  const history = await holdResponse('/api/v1/networth/history')
  await stayAway(20)
  await history.arrive()
  expect(await chart!.evaluate((canvas) => canvas.isConnected)).toBe(true)
})
test('if the chosen period does not load, the screen shows an error instead of the period before', async () => {
  await open('zuzana', '/pfm/net-worth')
  await see('6.82%')
  const { id } = await sandbox('POST faults', { path: '/api/v1/networth/history', status: 500 })
  await button('Mesiac').click()
  await button('Znova načítať').waitFor()
  await expect(screen()).not.toContainText('6.82%')
  await sandbox(`DELETE faults/${id}`)
  await button('Znova načítať').click()
  await see('0.42%')
})
test('the button for a new asset appears only when it will not move any more', async () => {
  const history = await holdResponse('/api/v1/networth/history')
  await open('reka', '/pfm/net-worth')
  await see('0 €')
  await expect(button('Pridať majetok/záväzok')).toBeHidden()
  await history.arrive()
  await expect(button('Pridať majetok/záväzok')).toBeVisible()
})

test('a client without assets can add the first one although the history does not load', async () => {
  await holdResponse('/api/v1/networth/history')
  await open('reka', '/pfm/net-worth')
  await button('Pridať majetok/záväzok').click()
  await isAt('/pfm/choose-asset-liability')
})

test('a client with assets can add another one while the history is still loading', async () => {
  await holdResponse('/api/v1/networth/history')
  await open('zuzana', '/pfm/net-worth')
  await button('Pridať majetok/záväzok').click()
  await isAt('/pfm/choose-asset-liability')
})

/** An asset and a liability, which are added in a different number of steps. */
const ways = {
  assets: {
    way: ['Pridať majetok', 'Investície a sporenie', 'Podielové fondy', 'Akciový fond'],
    fill: () => field('Očakávaný ročný výnos').fill('2,125'),
    card: /^Investície a sporenie5 070 €/,
    body: { category: 1, subcategory_investments_and_savings: 1, fond_type: 1, interest: '2.125', stepsBack: -5 },
    other: ['Hnuteľný majetok', 'Auto'],
    changed: { card: /^Hnuteľný majetok8 470 €/, category: 4, fond_type: null, movables_type: 1, interest: '2.125' },
  },
  liabilities: {
    way: ['Pridať záväzok', 'Kreditné karty'],
    async fill() {
      await field('Úroková sadzba').fill('19,9')
      await field('Mesačná splátka').fill('1.250')
      await choose('Banka', 'Visa')
    },
    card: /^Kreditné karty383 €/,
    body: { category: 3, debt: 70, interest: '19.9', monthly_payment: '1250', bank: 9, stepsBack: -3 },
    other: ['Leasing', 'Spätný'],
    changed: { card: /^Leasing70 €/, category: 4, leasing_type: 3, bank: 1, monthly_payment: 1250 },
  },
}
for (const [side, { way, fill, card, body, other, changed }] of Object.entries(ways))
  test(`a client adds, changes and deletes one of the ${side}`, async () => {
    const name = 'Skúška'
    const path = `/api/v1/networth/${side}**`
    /** Fails first, then succeeds. Unless `isReadable`, the app can't read the second response and must not repeat the
     * request. */
    const write = async (call: () => Promise<unknown>, isReadable = false) => {
      await sandbox('POST faults', { path, status: 500, times: 1 })
      await call()
      await see('Nastala neočakávaná chyba.')
      if (!isReadable) await sandbox('POST faults', { path, kind: 'malformed', apply: true, times: 1 })
      await call()
    }
    await open('zuzana', '/pfm/net-worth')
    await see('Váš čistý majetok')
    const start = await historyLength()
    await button('Pridať majetok/záväzok').click()
    await tapAll(way)
    await button('Hotovo').click()
    await see('Hodnota musí byť väčšia ako nula.')
    expect(await sent(`networth/${side}`)).toEqual([])
    await type('70')
    await field('Názov').fill(name)
    await fill()
    await write(() => button('Hotovo').click())
    const seen = async (text: RegExp) => {
      if (side === 'liabilities') await button('Záväzky').click()
      await categories().filter({ hasText: text }).getByRole('button').click()
      expect(await historyLength()).toBe(start)
    }
    await seen(card)
    expect((await sent(`networth/${side}`)).at(-1)).toMatchObject({ name, value: 70, ...body })

    await button(`Upraviť: ${name}`).click()
    await button('Kategória').click()
    await tapAll(other)
    await expect(button('Kategória')).toContainText(other.at(-1)!)
    expect(await historyLength()).toBe(start + 1)
    await write(() => button('Upraviť').last().click(), true)
    const { card: newCard, ...newBody } = changed
    await seen(newCard)
    const { finance } = await sandbox('GET people/zuzana')
    const { id } = finance[side].at(-1)
    expect((await sent(`networth/${side}/${id}`)).at(-1)).toMatchObject({ id, name, isEdit: true, ...newBody })

    await button(`Upraviť: ${name}`).click()
    await button('Vymazať').click()
    await write(() => button('Potvrdiť').click())
    await see('Váš čistý majetok')
    expect(await historyLength()).toBe(start)
    await expect(screen()).toContainText('144 067 €')
    const { events } = await phoneState()
    const reported = events
      .filter((event) => event.name === 'coach_interaction')
      .map(({ properties }) => properties.action)
    expect(reported).toEqual(['create', 'update'])
  })

test('closing a new entry at any step leads back to the net worth', async () => {
  await open('zuzana', '/pfm/net-worth')
  await see('Váš čistý majetok')
  const start = await historyLength()
  const way = ['Pridať majetok/záväzok', 'Pridať majetok', 'Dôchodok', 'Európsky dôchodok', 'Zmiešaný fond']
  for (let steps = 1; steps <= way.length; steps++) {
    await tapAll(way.slice(0, steps))
    await expect.poll(historyLength).toBe(start + steps)
    await button('Zavrieť').dblclick() // an accidental double tap
    await expect.poll(historyLength).toBe(start)
  }
  // A new asset can become a liability.
  await tapAll(way)
  await expect(button('Kategória')).toContainText('Európsky dôchodok')
  await field('Názov').fill('Skúška')
  await stayAway(61) // in the middle of the word
  await typePin(page, '1234')
  await tapAll(['Kategória', 'Pridať záväzok'])
  await button('Hypotéka').dblclick()
  await see('Fixácia')
  await expect(heading('Záväzok')).toBeVisible()
  await expect(field('Názov')).toHaveValue('Skúška')
  await button('Zavrieť').click()
  await expect.poll(historyLength).toBe(start)
})
