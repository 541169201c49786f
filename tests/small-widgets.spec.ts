import type { Page } from '@playwright/test'
import { expect, test } from './app'

declare const phone: {
  state(): Promise<{ opened: { url: string }[]; haptics: string[]; preferences: Record<string, string> }>
  contentBlock(placeholderId: string, html: string): void
}
const state = (page: Page) => page.evaluate(() => phone.state())
const show = (page: Page, html: string) =>
  page.evaluate((html) => phone.contentBlock('coach-inapp-dashboard', html), html)

test('a content block is as high as its content, and its links open only outside the app', async ({ page }) => {
  await page.goto('/_widgets/?page=coach')
  const block = '<p style="height: 200px">Text</p><a href="/kampan">Ukážka kampane</a>'
  await show(page, block)
  await expect.poll(async () => (await page.locator('iframe').boundingBox())?.height).toBeGreaterThan(220)
  await show(page, block) // the platform may send it again
  const address = page.url()
  await page.getByRole('button', { name: 'Ukážka kampane' }).click()
  await expect.poll(async () => (await state(page)).opened).toMatchObject([{ url: '/kampan' }])
  expect(page.url()).toBe(address)

  await show(page, '')
  await expect(page.locator('iframe')).toHaveCount(0)
})

test('a row that is swiped aside is marked as seen once', async ({ page }) => {
  await page.goto('/_widgets/?page=lists')
  const row = page.locator('ion-item-sliding').first()
  await row.scrollIntoViewIfNeeded()
  for (const [distance, marks] of [
    [20, 0],
    [100, 1],
    [300, 2],
  ] as const) {
    const { x, y } = (await row.boundingBox())!
    await page.mouse.move(x + 20, y + 20)
    await page.mouse.down()
    await page.mouse.move(x + 20 + distance, y + 20, { steps: 20 })
    await page.mouse.up()
    await expect(row).not.toHaveClass(/active-slide/)
    await expect.poll(async () => (await state(page)).haptics.length).toBe(marks)
  }
})
