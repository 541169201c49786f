import { expect, isAt, open, page, phoneState, sandbox, test } from './app'

test('a tapped push about news opens its screen and is kept, also when it says the same as the one before', async () => {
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
