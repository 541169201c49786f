import type { Locator } from '@playwright/test'
import { expect, test } from './app'

async function middle(element: Locator) {
  const { x, width } = (await element.boundingBox())!
  return x + width / 2
}

// On this day the clocks change in Europe, while in America it is still the day before.
for (const timezoneId of ['Europe/Bratislava', 'America/Los_Angeles']) {
  test.describe(timezoneId, () => {
    test.use({ timezoneId })

    test('the form shows the same day that was chosen in the calendar', async ({ page }) => {
      await page.clock.setFixedTime(new Date('2026-03-29T00:30:00Z'))
      await page.goto('/_widgets/?page=dates')
      const field = page.getByRole('combobox', { name: 'Dátum platby' }).first()
      await expect(field).toHaveText('29.03.2026')
      await field.click()

      const calendar = page.getByRole('dialog', { name: 'Dátum platby' })
      const first = calendar.getByRole('button', { name: 'nedeľa 1. marec 2026' })
      const sunday = calendar.getByText('Ne', { exact: true })
      expect(await middle(first)).toBeCloseTo(await middle(sunday), 0)
      await first.focus()
      for (const key of ['ArrowDown', 'ArrowRight', 'Enter']) await page.keyboard.press(key)
      await expect(calendar.getByRole('button', { name: 'pondelok 9. marec 2026', pressed: true })).toBeFocused()

      await calendar.getByRole('button', { name: 'Marec', exact: true }).click()
      await page.keyboard.press('Escape') // closes only the list of months
      await calendar.getByRole('button', { name: 'Hotovo' }).click()
      await expect(calendar).toBeHidden()
      await expect(field).toHaveText('09.03.2026')
    })
  })
}

test('the date wheels cannot choose a day after the last allowed one', async ({ page }) => {
  await page.clock.setFixedTime(new Date('2026-03-29T10:00:00'))
  await page.goto('/_widgets/?page=dates')
  await page.getByRole('button', { name: 'Wheels' }).click()
  const days = page.getByRole('slider').first()
  await days.focus()
  await days.press('End')
  await page.getByRole('button', { name: 'Použiť' }).click()
  await expect(page.getByText('"data": "2026-03-29"')).toBeVisible()
})
