import { expect, heading, isAt, open, page, phoneState, sandbox, see, test } from './app'

test('a tapped push opens its screen and is stored, also if it is the same as the one before', async () => {
  await open('marek')
  await expect.poll(async () => (await phoneState()).topics).toContain('sk_blog')
  const kept = async () => JSON.parse((await phoneState()).preferences.Notifications ?? '[]').length

  for (const count of [1, 2]) {
    await page.evaluate(() => phone.background())
    const news = { topic: 'sk_blog', title: 'Nový článok', body: 'Text', data: { navigate: 'guest_content' } }
    await sandbox('POST pushes', news)
    const delivered = async () => (await phoneState()).delivered[0]?.id
    await expect.poll(delivered).toBeTruthy()
    await page.evaluate((id) => phone.tap(id!), await delivered())
    await isAt('/guest/content')
    await expect.poll(kept).toBe(count)
  }
})

test('a push about an article opens the list of articles, and a push about an episode opens its page', async () => {
  await open('marek')
  await expect.poll(async () => (await phoneState()).topics).toContain('sk_blog')
  const path = '/api/v1/blog-posts-with-podcasts'
  const { data } = await (await page.request.get(`/investment${path}?locale=sk`)).json()
  const [article, episode] = data
  const publish = (item: object) => sandbox('POST faults', { path, body: { data: [item, ...data] } })
  const tapPush = (navigate: string) =>
    page.evaluate((navigate) => {
      phone.background()
      phone.tap(phone.push({ title: navigate, data: { navigate } }))
    }, navigate)

  await publish({ ...article, id: 'novy', title: 'Novinky | Čerstvý článok' })
  await tapPush('guest_content')
  await isAt('/guest/content')
  await see('Čerstvý článok')
  await sandbox('DELETE faults')
  await publish({ ...episode, guid: 'kelvo/32', title: '32. Kelvo radí | Čerstvá epizóda' })
  await tapPush('guest_podcasts_32')
  await expect(heading('Čerstvá epizóda')).toBeVisible()
})
