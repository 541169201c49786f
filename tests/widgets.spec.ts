import { readdirSync } from 'node:fs'
import AxeBuilder from '@axe-core/playwright'
import { expect, test } from './app'

const pages = readdirSync('sandbox/widgets').flatMap((file) => /^([a-z-]+)\.vue$/.exec(file)?.[1] ?? [])

for (const page of pages) {
  test(`${page}: nothing is wider than a small screen with large text`, async ({ page: screen }) => {
    const errors: Error[] = []
    screen.on('pageerror', (error) => errors.push(error))
    await screen.setViewportSize({ width: 320, height: 640 })
    await screen.goto(`/_widgets/?page=${page}&lang=hu&text=130`)
    await expect(screen.getByRole('heading').first()).toBeVisible()
    expect(await screen.locator('.widgets').evaluate((widgets) => widgets.scrollWidth)).toBe(320)
    expect(errors).toEqual([]) // an error would stop the page from being drawn further
  })

  test(`${page}: works with a screen reader`, async ({ page: screen }) => {
    await screen.goto(`/_widgets/?page=${page}`)
    await expect(screen.getByRole('heading').first()).toBeVisible()
    const { violations } = await new AxeBuilder({ page: screen }).analyze()
    expect(violations.map(({ id, nodes }) => [id, ...nodes.map((node) => node.html)])).toEqual([])
  })
}
