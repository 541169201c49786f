import { readdirSync, readFileSync } from 'node:fs'
import AxeBuilder from '@axe-core/playwright'
import type { Page } from '@playwright/test'
import { expect, startLocked, test, typePin } from './app'

const tables = readdirSync('src/features', { recursive: true, encoding: 'utf8' }).filter((f) => f.endsWith('routes.ts'))
const known: Record<string, string> = { number: '2100401001' }
const screens = tables
  .flatMap((file) => [...readFileSync(`src/features/${file}`, 'utf8').matchAll(/^ +path: '(.+)'/gm)])
  .map(([, path]) => path!.replace(/:(\w+)/g, (_, name) => known[name] ?? '1'))

/** What a thumb can't hit: nothing of 44 points around its middle answers. The box around an input
 * counts as the input; links inside a sentence may be smaller. */
const smallTargets = (page: Page) =>
  page.evaluate(() =>
    [...document.querySelectorAll<HTMLElement>('button, a, input, select, [role=button], ion-button')].flatMap(
      (target) => {
        const box = target.getBoundingClientRect()
        const isSeen =
          box.width > 1 && target.checkVisibility({ opacityProperty: true }) && box.top > 0 && box.bottom < innerHeight
        const isInText = target.matches('p a, p button')
        if (!isSeen || isInText || (box.width >= 43.5 && box.height >= 43.5)) return []
        const [x, y] = [box.left + box.width / 2, box.top + box.height / 2]
        const around = [
          [x - 21, y],
          [x + 21, y],
          [x, y - 21],
          [x, y + 21],
        ] as const
        const hits = around.every(([left, top]) => {
          const hit = document.elementFromPoint(left, top)
          return hit && (target.contains(hit) || hit === target.parentElement || hit.closest('label')?.contains(target))
        })
        return hits ? [] : [`${target.outerHTML.slice(0, 120)} ${Math.round(box.width)}x${Math.round(box.height)}`]
      },
    ),
  )

async function findings(page: Page, path: string) {
  await page.evaluate((to) => (location.hash = to), path)
  await page.waitForFunction(
    () => !document.querySelector('[class*="-enter-active"], [class*="-leave-active"], ion-loading'),
  )
  await page.waitForLoadState('networkidle')
  const { violations } = await new AxeBuilder({ page }).analyze()
  const barriers = violations
    .filter(({ impact }) => impact === 'serious' || impact === 'critical')
    .map(({ id, nodes }) => `${id}: ${nodes.map((node) => node.html.slice(0, 160)).join(' | ')}`)
  const width = await page.evaluate(() =>
    Math.max(...[...document.querySelectorAll('main, header, nav')].map((e) => e.scrollWidth)),
  )
  return [...barriers, ...(await smallTargets(page)), ...(width > 320 ? [`${width} points wide`] : [])].map(
    (found) => `${path}: ${found}`,
  )
}

const rooms = ['/guest', '/menu', '/onboarding', '/authed', '/life-insurance', '/pfm/transactions', '/pfm']
for (const room of rooms)
  test(`${room}: every screen fits a small phone with large text, a thumb and a screen reader`, async ({
    page,
    sandbox,
  }) => {
    test.setTimeout(180_000)
    await page.setViewportSize({ width: 320, height: 700 })
    await startLocked(page, sandbox, 'zuzana')
    await typePin(page, '1234')
    await expect(page).toHaveURL(/#\/authed\/accounts$/)
    await page.addStyleTag({ content: 'html { font-size: 130% }' })
    const found: string[] = []
    for (const path of screens.filter((screen) => rooms.find((start) => screen.startsWith(start)) === room))
      found.push(...(await findings(page, path)))
    expect(found).toEqual([])
  })
