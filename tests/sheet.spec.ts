import type { Page } from '@playwright/test'
import { back, button, expect, field, inSheet, isAt, open, phoneState, restart, see, test, typePin } from './app'

declare const phone: { keyboard(height: number): void }
const keyboard = (page: Page, height: number) => page.evaluate((height) => phone.keyboard(height), height)

test('a sheet grows with its content up to 90% of the screen, and moves up for the keyboard', async ({ page }) => {
  await page.goto('/_widgets/?page=sheets')
  await page.getByRole('button', { name: 'growing' }).click()
  const [box, more] = [page.getByRole('textbox'), page.getByRole('button', { name: '+ 4' })]
  const top = () => page.getByRole('dialog').evaluate((element) => Math.round(element.getBoundingClientRect().top))

  await more.click()
  const short = await top()
  expect(short).toBeGreaterThan(300)

  await box.focus()
  await keyboard(page, 300)
  await expect.poll(top).toBe(short - 300)
  for (let i = 0; i < 4; i++) await more.click()
  await expect.poll(top).toBe(84)

  await keyboard(page, 0)
  await box.scrollIntoViewIfNeeded()
  await box.focus()
  await keyboard(page, 300)
  const bottomOfBox = () => box.evaluate((element) => Math.floor(element.getBoundingClientRect().bottom))
  await expect.poll(bottomOfBox).toBeLessThanOrEqual(544)
})

test('tapping or pulling its handle closes a sheet, and a sheet that starts with a field focuses it', async ({
  page,
}) => {
  await page.goto('/_widgets/?page=sheets')
  const sheet = page.getByRole('dialog', { name: 'Suma' })
  const grip = page.getByRole('button', { name: 'Zavrieť' })
  const pull = async (distance: number) => {
    const { x, y, width } = (await grip.boundingBox())!
    await page.mouse.move(x + width / 2, y + 12)
    await page.mouse.down()
    await page.mouse.move(x + width / 2, y + 12 + distance, { steps: 10 })
    await page.waitForTimeout(300) // a slow pull, not a swipe
    await page.mouse.up()
  }
  const open = () => page.getByRole('button', { name: 'ANumberInputModal' }).click()
  await open()
  await grip.click()
  await expect(sheet).toBeHidden()
  await open()
  await grip.click({ trial: true }) // waits until it stops moving
  const place = await sheet.boundingBox()
  await pull(60)
  await expect.poll(() => sheet.boundingBox()).toEqual(place)
  await pull(200)
  await expect(sheet).toBeHidden()

  const explain = 'Vysvetlenie: ZTooltipIcon' // a screen reader must not read the whole text as the name
  await page.getByRole('button', { name: explain }).click()
  await expect(page.getByRole('dialog', { name: explain, exact: true })).toBeVisible()
  await grip.click()

  await page.getByRole('button', { name: 'AReviewModalFeedback' }).click()
  await expect(page.getByRole('textbox')).toBeFocused()
  await grip.first().click()
  await expect(page.getByRole('textbox')).toBeHidden()
})

test('a sheet slides in', async ({ page }) => {
  await open('zuzana', '/menu/authed/gift-cards-redeem')
  const duration = page.evaluate(() => {
    const { animate } = Element.prototype
    return new Promise((found) => {
      Element.prototype.animate = function (...motion) {
        const animation = animate.apply(this, motion)
        if (this.matches('.modal-wrapper')) found(animation.effect!.getTiming().duration)
        return animation
      }
    })
  })
  await button('Vysvetlenie').click()
  expect(await duration).toBe(400)
})

test('if a sheet opens while the keyboard is shown, the page behind it gets its full height back', async ({ page }) => {
  const height = () => page.evaluate(() => document.body.clientHeight)
  await open('zuzana', '/pfm/dashboard')
  await button('Pridať').click()
  await page.getByRole('navigation').getByRole('button', { name: 'Výdavok' }).click()
  await inSheet('5').click()
  await inSheet('Hotovo').click()
  await expect(inSheet('Hotovo')).toBeHidden() // a closing sheet moves the focus
  await field('Popis platby').focus()
  await keyboard(page, 300)
  await expect.poll(height).toBe(544)
  await button('Výdavok').click()
  await expect(inSheet('Hotovo')).toBeVisible()
  await expect.poll(height).toBe(844)
})

test("Android's back button closes the question for a review, and not the screen behind it", async ({ page }) => {
  await page.clock.install()
  await open('zuzana')
  await expect.poll(async () => (await phoneState()).preferences.app_review_modal).toBeTruthy() // the first start
  await page.clock.setSystemTime(Date.now() + 31 * 86_400_000)
  await restart('/life-insurance/overview')
  await typePin(page, '1234')
  await button('Zaplatiť teraz').click()
  await see('SWIFT/BIC')
  const question = page.getByRole('dialog', { name: 'Ste spokojný/-á s aplikáciou Kelvo?' })
  await expect(async () => {
    await page.clock.fastForward(30_000)
    await expect(question).toBeVisible({ timeout: 2000 })
  }).toPass()
  await back()
  await expect(question).toBeHidden()
  await isAt('/life-insurance/payment?isPayingNow=true')
  await back()
  await isAt('/life-insurance/overview')
})

test("Android's back button closes an open list of choices, and keeps what the client has typed", async ({ page }) => {
  await open('zuzana', '/life-insurance/authorized-persons?isEditingBeneficiaries=true')
  await field('Podiel na plnení').first().fill('70')
  const relation = page.getByRole('combobox').first()
  await relation.click()
  await expect(page.getByRole('listbox')).toBeVisible()
  await back()
  await expect(page.getByRole('listbox')).toBeHidden()
  await expect(relation).toBeFocused()
  await expect(field('Podiel na plnení').first()).toHaveValue('70')
})

test("Android's back button closes a question above a sheet, and keeps the page", async ({ page }) => {
  await open('zuzana', '/onboarding/choose-product?onboardingProduct=pension')
  await button('Vyzerá to dobre').click()
  await button('Späť').click()
  await inSheet('Vybrať nový cieľ').click()
  await expect(page.getByRole('alertdialog')).toBeVisible()
  await back()
  await expect(page.getByRole('alertdialog')).toBeHidden()
  await expect(page.locator('ion-modal.show-modal')).toHaveCount(0)
  await expect(page).toHaveURL(/analysis-questionnaire/)
})
