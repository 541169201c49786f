import { readdirSync, readFileSync } from 'node:fs'
import AxeBuilder from '@axe-core/playwright'
import type { Page, Request } from '@playwright/test'
import { expect, startLocked, test, typePin } from './app'

const tables = readdirSync('src/features', { recursive: true, encoding: 'utf8' }).filter((f) => f.endsWith('routes.ts'))
const known: Record<string, string> = { number: '2100401001' }
const screens = tables
  .flatMap((file) => [...readFileSync(`src/features/${file}`, 'utf8').matchAll(/^ +path: '(.+)'/gm)])
  .map(([, path]) => path!.replace(/:(\w+)/g, (_, name) => known[name] ?? '1'))

/** What a thumb can't hit: nothing of 44 points around its middle answers. The box around an input
 * counts as the input; links inside a sentence may be smaller. */
const smallTargets = (page: Page) =>
  page.evaluate(() => {
    const area = document.querySelector('ion-modal.show-modal') ?? document // an open sheet covers the rest
    return [...area.querySelectorAll<HTMLElement>('button, a, input, select, [role=button], ion-button')].flatMap(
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
    )
  })

/** Calls on their way, but for the phone's own line to the sandbox. */
function watchCalls(page: Page) {
  const open = new Set<Request>()
  page.on('request', (request) => request.resourceType() !== 'eventsource' && open.add(request))
  page.on('requestfinished', (request) => open.delete(request))
  page.on('requestfailed', (request) => open.delete(request))
  return open
}

async function show(page: Page, path: string, calls: Set<Request>) {
  await page.evaluate((to) => (location.hash = to), path)
  await page.waitForFunction(
    () => !document.querySelector('[class*="-enter-active"], [class*="-leave-active"], ion-loading'),
  )
  let quiet = 0 // a reply may lead to the next call
  const looks = () => (quiet = calls.size ? 0 : quiet + 1)
  await expect.poll(looks, { intervals: [100], timeout: 10_000 }).toBeGreaterThan(3)
}

async function findings(page: Page, path: string, calls: Set<Request>) {
  await show(page, path, calls)
  await page.keyboard.press('Escape') // some screens begin with a sheet
  await expect(page.locator('ion-modal.show-modal')).toHaveCount(0)
  const { violations } = await new AxeBuilder({ page }).exclude('[inert]').analyze()
  const barriers = violations
    .filter(({ impact }) => impact === 'serious' || impact === 'critical')
    .map(({ id, nodes }) => `${id}: ${nodes.map((node) => node.html.slice(0, 160)).join(' | ')}`)
  const width = await page.evaluate(() =>
    Math.max(...[...document.querySelectorAll('.page, header, nav')].map((e) => e.scrollWidth)),
  )
  return [...barriers, ...(await smallTargets(page)), ...(width > 320 ? [`${width} points wide`] : [])].map(
    (found) => `${path}: ${found}`,
  )
}

/** Texts on the screen that stand in the Slovak catalog, while English has words of its own for them. */
const slovakWords = (page: Page, slovak: string[]) =>
  page.evaluate((words) => {
    const texts = document.createTreeWalker(document.querySelector('ion-app')!, NodeFilter.SHOW_TEXT)
    const found = new Set<string>()
    while (texts.nextNode()) found.add(texts.currentNode.textContent!.trim())
    return words.filter((word) => found.has(word))
  }, slovak)

const rooms = ['/guest', '/menu', '/onboarding', '/authed', '/life-insurance', '/pfm/transactions', '/pfm']
for (const room of rooms) {
  const paths = screens.filter((screen) => rooms.find((start) => screen.startsWith(start)) === room)

  test(`${room}: every screen fits a small phone with large text, a thumb and a screen reader`, async ({
    page,
    sandbox,
  }) => {
    test.setTimeout(180_000)
    await page.setViewportSize({ width: 320, height: 700 })
    const calls = watchCalls(page)
    await startLocked(page, sandbox, 'zuzana')
    await typePin(page, '1234')
    await expect(page).toHaveURL(/#\/authed\/accounts$/)
    await page.addStyleTag({ content: 'html { font-size: 130% }' })
    const found: string[] = []
    for (const path of paths) found.push(...(await findings(page, path, calls)))
    expect(found).toEqual([])
  })

  test(`${room}: in English no Slovak word is left`, async ({ page, sandbox }) => {
    test.setTimeout(180_000)
    const [sk, en] = ['sk', 'en'].map((code) => JSON.parse(readFileSync(`src/locales/${code}.json`, 'utf8')))
    const herOwnWords = JSON.stringify(await sandbox('PATCH people/zuzana', { profile: { locale: 'en' } }))
    const both = new Set<unknown>(Object.values(en))
    const slovak = Object.values<string>(sk).filter(
      (text) => typeof text === 'string' && !both.has(text) && !herOwnWords.includes(JSON.stringify(text)),
    )
    const calls = watchCalls(page)
    await startLocked(page, sandbox, 'zuzana')
    await typePin(page, '1234')
    await expect(page.getByRole('navigation').getByText('Home')).toBeVisible()
    const found: string[] = []
    for (const path of paths) {
      await show(page, path, calls)
      found.push(...(await slovakWords(page, slovak)).map((word) => `${path}: ${word}`))
    }
    expect(found).toEqual([])
  })
}
