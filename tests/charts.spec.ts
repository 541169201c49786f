import type { Page } from '@playwright/test'
import { expect, test } from './app'

const chartOf = (page: Page, heading: string) =>
  page.getByRole('heading', { name: heading }).locator('+ section .chart')

test.beforeEach(({ page }) => page.goto('/_widgets/?page=charts'))

test('touching a chart with 3000 points shows the values of the nearest one', async ({ page }) => {
  const chart = chartOf(page, '3000 days')
  for (const block of ['center', 'start'] as const) {
    await chart.evaluate((element, block) => element.scrollIntoView({ block }), block)
    const { x, y, width } = (await chart.boundingBox())!
    await page.mouse.move(x + 5, y + 150)
    await page.mouse.down()
    await expect(chart.getByText('14.04.2018')).toBeVisible()
    await page.mouse.move(x + width + 50, y + 150)
    await expect(chart.getByText('30.06.2026')).toBeVisible()

    const tooltip = page.locator('.tooltip')
    await expect(tooltip).toHaveText(/Hodnota 26 955 € Vklady 22 794 € Výnos/)
    await expect(tooltip).toBeInViewport({ ratio: 1 }) // also when the chart is at the screen's upper edge
    await page.mouse.up()
    await expect(tooltip).toBeHidden()
  }
})

test('the values of a chart can be opened as a table', async ({ page }) => {
  const chart = chartOf(page, '3000 days')
  await chart.getByText('Hodnoty v tabuľke').focus()
  await page.keyboard.press('Enter')
  await expect(chart.getByRole('row')).toHaveCount(3001)
  await expect(chart.getByRole('row').last()).toHaveText(/30.06.2026.*22 793,9 €.*26 955,26 €/)
})
