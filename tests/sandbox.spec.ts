import { expect, page, test } from './app'

test('in the sandbox a tap on a person opens the app on their phone', async () => {
  await page.setViewportSize({ width: 1280, height: 900 })
  await page.goto('/_sandbox/')
  const phone = page.frameLocator('#app')
  for (const [person, name] of [
    ['zuzana', 'Zuzana'],
    ['lucia', 'Lucia'],
  ] as const) {
    await page.getByRole('button', { name: person }).click()
    await expect(phone.getByRole('heading', { name: 'Dobrý deň' })).toBeVisible()
    for (const digit of '1234') await phone.getByRole('button', { name: RegExp(`^${digit}`) }).click()
    await expect(phone.getByRole('heading', { name })).toBeVisible()
  }
})
