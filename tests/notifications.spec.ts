import {
  button,
  expect,
  isAt,
  open,
  openNews,
  page,
  phoneState,
  restart,
  sandbox,
  screen,
  scrollLikeIPhone,
  see,
  sent,
  stayAway,
  test,
  tick,
  typePin,
} from './app'

test.beforeEach(scrollLikeIPhone)

const push = (title: string, body?: string, data: Record<string, unknown> = {}) =>
  page.evaluate((message) => phone.push(message), { title, body, data })
const receivesPushes = () => expect.poll(async () => (await phoneState()).topics).toContain('sk_app_other')
const badge = () => page.locator('nav .badge')
/** What the app sent last about this topic. */
async function saved(service: string, topic: string) {
  const last = (await sent(service)).at(-1) as { topics: Partial<Record<string, unknown>>[] }
  return last.topics.find(({ id }) => id === topic)
}
/** Opens a list of notifications "Správa 100", "Správa 101" and so on, the newest first. */
async function openWithNotifications(count: number) {
  await open('zuzana', '/guest/notifications')
  await receivesPushes()
  await page.evaluate((count) => {
    for (let index = 0; index < count; index++) phone.push({ title: `Správa ${100 + index}`, data: {} })
  }, count)
  await expect(badge()).toHaveText(`${count}`)
}
const box = (name: string) => page.getByRole('checkbox', { name })

test('the badge counts new pushes, and a tap marks a push as read and opens its link or screen', async () => {
  await open('zuzana', '/guest/notifications')
  await see('Nemáte momentálne žiadne notifikácie')
  await receivesPushes()
  await push('Zľava končí', 'Viac na https://www.kelvo.test/zlavy.', { icon: 'zlavy', category: 'Zľavy' })
  await push('Nový článok', 'Ako <b>ušetriť</b>', {
    icon: 'notif_blog',
    topic: 'sk_app_other',
    navigate: 'guest_content',
  })
  await see('pred pár sekundami • Zľavy')
  await expect(badge()).toHaveText('2')

  await page.getByRole('link', { name: 'https://www.kelvo.test/zlavy' }).click()
  await expect.poll(async () => (await phoneState()).opened.at(-1)?.url).toBe('https://www.kelvo.test/zlavy')
  await expect(badge()).toHaveText('1')
  await isAt('/guest/notifications')

  await button('Nový článok').click()
  await isAt('/guest/content')
  await expect(badge()).toBeHidden()
  await page.goBack()
  await expect(screen().getByText('Nové', { exact: true })).toHaveCount(0)
  await page.locator('header').getByRole('button', { name: 'Vymazať' }).click()
  await page.locator('ion-alert').getByRole('button', { name: 'Vymazať' }).click()
  await see('Nemáte momentálne žiadne notifikácie')
})

test('frames, linked images and links to the app are removed from a push, and only its text is shown', async () => {
  await open('zuzana', '/guest/notifications')
  await receivesPushes()
  const app = new URL(page.url()).origin
  const drawing = '<svg><a href="https://elsewhere.test"><path d="M0 0h9v9z" /></a></svg>'
  await push('Výhra', `<iframe src="${app}"></iframe>${drawing}Vyberte si ju <a href="${app}/#/menu/withdraw">tu</a>`)
  await see('Vyberte si ju tu')
  expect(page.frames()).toHaveLength(1)
  await expect(screen().getByRole('link')).toHaveCount(0)
})

test('swiping a push across the screen marks it as read, and a short swipe lets the client delete it', async () => {
  await open('zuzana', '/guest/notifications')
  await receivesPushes()
  await push('Trhy sú dnes zatvorené')
  await expect(badge()).toHaveText('1')
  const row = (await button('Trhy sú dnes zatvorené').boundingBox())!
  const pull = async (from: number, to: number) => {
    await page.mouse.move(from, row.y)
    await page.mouse.down()
    await page.mouse.move(to, row.y, { steps: 20 })
    await page.mouse.up()
  }
  await pull(30, 370)
  await expect(badge()).toBeHidden()
  await expect(page.locator('.item-sliding-closing')).toHaveCount(0)
  await pull(300, 200)
  await page.locator('ion-item-option').getByText('Vymazať').click()
  await see('Notifikácia bola vymazaná')
})

test('after a notification was deleted by keyboard the focus is on the next one', async () => {
  await open('zuzana', '/guest/notifications')
  await receivesPushes()
  for (const title of ['Prvá', 'Druhá', 'Tretia']) await push(title)
  await button('Druhá').focus()
  await page.keyboard.press('Tab')
  await page.keyboard.press('Enter')
  await expect(button('Druhá')).toHaveCount(0)
  await expect(button('Prvá')).toBeFocused()
})

test('a long list draws only the rows near the screen, and one tap marks all of them as read', async () => {
  await openWithNotifications(60)
  await expect(button('Správa 100')).toHaveCount(0)
  await page.getByRole('listitem').last().scrollIntoViewIfNeeded()
  await expect(button('Správa 100')).toBeInViewport()
  await expect(screen().getByText('Nové').last()).toBeVisible()
  await page.locator('header').getByRole('button', { name: 'Označiť všetky ako prečítané' }).click()
  await expect(screen().getByText('Nové')).toHaveCount(0)
  await expect(badge()).toBeHidden()
})

test('a long list shows the same notifications after the PIN', async () => {
  await openWithNotifications(60)
  await page.getByRole('listitem').nth(40).scrollIntoViewIfNeeded() // draws the row
  await button('Správa 119').scrollIntoViewIfNeeded()
  await stayAway(70)
  await expect(button('Správa 119')).toBeHidden()
  await page.waitForTimeout(300) // until the list has noticed that it is hidden
  await typePin(page, '1234')
  await expect(button('Správa 119')).toBeInViewport()
})

test('a new notification does not move the one that the client is reading', async () => {
  await openWithNotifications(30)
  await button('Správa 110').scrollIntoViewIfNeeded()
  await page.evaluate(() => new Promise(requestAnimationFrame)) // until the app knows that the page has scrolled
  const place = await button('Správa 110').boundingBox()
  await push('Nová', 'Práve prišla.')
  await expect(button('Nová')).toBeVisible()
  await expect.poll(() => button('Správa 110').boundingBox()).toEqual(place)
})

test('a client who allows notifications later in the settings gets them at once', async () => {
  await open('zuzana', '/authed/accounts')
  await page.evaluate(() => phone.set({ pushPermission: 'denied' }))
  await page.goto('/#/guest/notifications')
  await page.reload()
  for (const digit of '1234') await page.getByRole('button', { name: RegExp(`^${digit}`) }).click()
  await see('Nemáte povolené notifikácie')
  await button('nastaveniach telefónu').click()
  await expect.poll(async () => (await phoneState()).opened.at(-1)?.how).toBe('settings')
  await page.evaluate(() => phone.set({ pushPermission: 'granted' }))
  await see('Nemáte momentálne žiadne notifikácie')
  await receivesPushes()
  await push('Vitajte', 'Teraz už viete všetko.')
  await see('Teraz už viete všetko.')
})

test('a topic can be switched off, and is switched on again if the server or the push service fails', async () => {
  await open('zuzana', '/menu/notifications/settings')
  await receivesPushes()
  await expect(box('Zľavy')).toBeChecked()
  const isSubscribed = async () => (await phoneState()).topics.includes('sk_blog')
  const consents = async () =>
    (await phoneState()).events.filter(({ name, properties }) => name === 'consent' && properties.action === 'reject')
      .length

  await box('Blogy').click()
  await see('Notifikácie úspešne nastavené')
  expect([await isSubscribed(), await consents()]).toEqual([false, 1])
  expect(await saved('firebase', 'blog')).toMatchObject({ is_subscribed: false })

  await sandbox('POST faults', {
    path: '/api/v1/auth/settings/notification-preferences/*/confirm',
    status: 500,
    times: 1,
  })
  await box('Kelvo podcasty').click()
  await see('Došlo k chybe. Skúste neskôr.')
  await expect(box('Kelvo podcasty')).toBeChecked()
  await expect.poll(async () => (await phoneState()).topics).toContain('sk_podcast')

  await page.evaluate(() => phone.fail('topics'))
  await box('Webinár').click()
  await expect(box('Webinár')).toBeEnabled()
  await expect(box('Webinár')).toBeChecked()
  expect(await consents()).toBe(1)
})

test('the minimum amount for messages about deposits stays when another topic changes', async () => {
  await open('zuzana', '/menu/notifications/settings')
  await receivesPushes()
  const amount = page.getByRole('textbox', { name: 'Chcem byť informovaný/-á o vkladoch nad:' })
  await amount.fill('250,50')
  await amount.press('Enter')
  await see('Notifikácie úspešne nastavené')
  await box('Zľavy').click()
  await expect.poll(() => saved('exponea', 'discount_notification')).toMatchObject({ is_subscribed: false })
  expect(await saved('exponea', 'deposit_notification')).toMatchObject({ deposit_notification_amount: 250 })
})

test('the settings open and the language changes even if the push service does not respond', async () => {
  await open('zuzana')
  await page.evaluate(() => phone.set({ pushService: 'silent' }))
  await restart('/menu/notifications/settings')
  await typePin(page, '1234')
  await expect(box('Blogy')).toBeChecked()
  await box('Blogy').click()
  await see('Došlo k chybe. Skúste neskôr.')
  await expect(box('Blogy')).toBeChecked()

  await page.goto('/#/menu/language')
  await tick('Magyar')
  await see('Nyelv')
  await page.evaluate(() => phone.set({ pushService: 'answers' }))
  await restart()
  await typePin(page, '1234')
  await expect.poll(async () => (await phoneState()).topics).toContain('hu_blog')
  expect((await phoneState()).topics.filter((topic) => topic.startsWith('sk_'))).toEqual([])
})

test('a tapped notification opens its screen even if the engagement platform does not respond', async () => {
  await open('zuzana', '/guest/notifications')
  await receivesPushes()
  await push('Nový článok', '', { navigate: 'guest_content' })
  await see('Nový článok')
  await page.evaluate(() => phone.set({ pushService: 'silent' }))
  await restart('/guest/notifications')
  await typePin(page, '1234')
  await button('Nový článok').click()
  await isAt('/guest/content')
  await restart()
  await typePin(page, '1234')
  await openNews()
})

test('an iPhone stores the token that the engagement platform needs', async () => {
  await open('zuzana')
  const token = () => page.evaluate(() => localStorage.getItem('APN_TOKEN'))
  await expect.poll(token).toMatch(/^[0-9A-F]{64}$/)
  await restart()
  await typePin(page, '1234')
  const identified = async () => (await phoneState()).customer
  await expect.poll(identified).toMatchObject({ properties: { apple_push_notification_id: await token() } })
})

test('on Android all pushes received in the background are stored, and a tapped one opens its screen', async () => {
  await page.goto('/?phone=android')
  await open('zuzana', '/guest/notifications')
  await receivesPushes()
  await see('Nemáte momentálne žiadne notifikácie')
  await page.evaluate(() => {
    phone.background()
    phone.push({ title: 'Prvá', body: 'Jedna', data: {} })
    phone.push({ title: 'Druhá', body: 'Dva', data: {} })
    phone.foreground()
  })
  await see('Prvá')
  await see('Druhá')
  await page.evaluate(() => {
    phone.background()
    phone.tap(phone.push({ title: 'Nový článok', data: { navigate: 'guest_content' } }))
  })
  await isAt('/guest/content')
})
