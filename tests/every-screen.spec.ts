import { readdirSync, readFileSync } from 'node:fs'
import AxeBuilder from '@axe-core/playwright'
import type { Request } from '@playwright/test'
import type { LoggedRequest } from '../sandbox/world'
import { expect, open, page, sandbox, test } from './app'
import { ways } from './ways'

const tables = readdirSync('src/features', { recursive: true, encoding: 'utf8' }).filter((f) => f.endsWith('routes.ts'))
const paths = tables.flatMap((file) =>
  [...readFileSync(`src/features/${file}`, 'utf8').matchAll(/^ +path: '(.+)'/gm)].map(([, path]) => path!),
)

/** Buttons, links and inputs that react to taps on less than 44 by 44 points. The box around an input counts as the
 * input. Links inside a sentence may be smaller. */
const smallTargets = () =>
  page.evaluate(() => {
    const area = document.querySelector('ion-modal.show-modal') ?? document // an open sheet covers the rest
    const menu = document.querySelector('.ion-page > nav')?.getBoundingClientRect().top ?? innerHeight
    return [...area.querySelectorAll<HTMLElement>('button, a, input, select, [role=button], ion-button')].flatMap(
      (target) => {
        const box = target.getBoundingClientRect()
        const end = target.closest('nav') ? innerHeight : menu
        const isSeen =
          box.width > 1 && target.checkVisibility({ opacityProperty: true }) && box.top > 0 && box.bottom < end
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
          if (top >= end) return true // the user can scroll this part into view
          const hit = document.elementFromPoint(left, top)
          return hit && (target.contains(hit) || hit === target.parentElement || hit.closest('label')?.contains(target))
        })
        return hits ? [] : [`${target.outerHTML.slice(0, 120)} ${Math.round(box.width)}x${Math.round(box.height)}`]
      },
    )
  })

async function accessibilityFaults() {
  const { violations } = await new AxeBuilder({ page }).exclude('[inert]').setLegacyMode().analyze()
  return violations
    .filter(({ impact }) => impact === 'serious' || impact === 'critical')
    .map(({ id, nodes }) => `${id}: ${nodes.map((node) => node.html.slice(0, 160)).join(' | ')}`)
}

const width = () =>
  page.evaluate(() =>
    Math.max(...[...document.querySelectorAll('.page, header, nav, dialog')].map((e) => e.scrollWidth)),
  )

// Finds texts that are not translated. Zuzana uses English here, but each English text is the Slovak one with an
// invisible mark. So texts have their usual length, and a Slovak text without the mark is one that does not change with
// the language. Texts that must stay Slovak have a `lang` attribute.
const mark = '\u2060'
const [slovak, english] = ['sk', 'en'].map((code): Record<string, unknown> =>
  JSON.parse(readFileSync(`src/locales/${code}.json`, 'utf8')),
)
const texts = Object.entries(slovak!).filter((entry): entry is [string, string] => typeof entry[1] === 'string')
const marked = Object.fromEntries(texts.map(([key, text]) => [key, { sk: text + mark, en: text + mark }]))
const names = new Set(Object.values(english!))
const words = texts.map(([, text]) => text).filter((text) => !names.has(text))

async function useEnglish() {
  await sandbox('PUT translations', marked)
  const people: { key: string; accounts: { name: string }[] }[] = await sandbox('GET people')
  await Promise.all(
    people.map(({ key, accounts }) => {
      const longest = accounts.map((account) => ({ ...account, name: account.name.padEnd(40, ' pre celú rodinu') }))
      return sandbox(`PATCH people/${key}`, { profile: { locale: 'en' }, accounts: longest })
    }),
  )
  return JSON.stringify(people)
}
const untranslated = (ownWords: string) =>
  page.evaluate(
    (words) => {
      const texts = document.createTreeWalker(document.querySelector('ion-app')!, NodeFilter.SHOW_TEXT)
      const seen = new Set<string>()
      while (texts.nextNode()) {
        const language = texts.currentNode.parentElement!.closest<HTMLElement>('ion-app [lang]')?.lang ?? 'en'
        if (language === 'en') seen.add(texts.currentNode.textContent!.trim())
      }
      return words.filter((word) => seen.has(word))
    },
    words.filter((word) => !ownWords.includes(JSON.stringify(word))),
  )

/** Collects errors and running requests. Returns a function that waits until no animation and no request is running. */
function watch(errors: string[]) {
  const running = new Set<Request>()
  page.on('request', (request) => request.resourceType() !== 'eventsource' && running.add(request))
  page.on('requestfinished', (request) => running.delete(request))
  page.on('requestfailed', (request) => running.delete(request))
  page.on('pageerror', (error) => errors.push(String(error)))
  // While such a request is running, WebKit gives its response to each new one with the same address.
  page.on('request', (request) => request.resourceType() === 'xhr' && errors.push(`XMLHttpRequest: ${request.url()}`))
  return async () => {
    await page.waitForFunction(
      () => !document.querySelector('[class*="-enter-active"], [class*="-leave-active"], ion-loading'),
    )
    let quiet = 0 // a response may cause the next request
    const countQuiet = () => (quiet = running.size ? 0 : quiet + 1)
    await expect.poll(countQuiet, { intervals: [100] }).toBeGreaterThan(3)
  }
}
const brokenRules = async () =>
  ((await sandbox('GET requests')) as LoggedRequest[]).flatMap(({ method, path, notes }) =>
    notes.map((note) => `${method} ${path}: ${note}`),
  )

test.use({ reuseContext: true }) // a quarter faster, and possible because each test opens only one screen

test('every row of ways.ts belongs to an existing screen', () => {
  expect(Object.keys(ways).filter((path) => !paths.includes(path))).toEqual([])
})

test.describe('works on a small phone, with large text and a screen reader, and is fully translated:', () => {
  for (const path of paths.filter((path) => ways[path] !== null))
    test(path, async () => {
      const way = ways[path]
      const found: string[] = []
      await page.setViewportSize({ width: 320, height: 700 })
      await sandbox('PUT settings', { latency: 0 })
      const ownWords = await useEnglish()
      const waitUntilIdle = watch(found)
      const example = path.replace(':number', '2100401001').replace(/:\w+/g, '1')
      if (typeof way === 'function') await way()
      else await open('zuzana', way ?? example)
      const address = new RegExp(`#${path.replace(/:\w+/g, '[^/]+')}(\\?|$)`)
      await expect(page).toHaveURL(address)
      await page.addStyleTag({ content: 'html { font-size: 130% }' })
      await waitUntilIdle()
      expect(page.url()).toMatch(address) // a screen without its data opens another one

      await page.keyboard.press('Escape') // some screens open with a sheet
      await expect(page.locator('ion-modal.show-modal')).toHaveCount(0)
      expect(await width()).toBe(320)
      if (path !== '/fullscreen/pin') await expect(page.locator('.page[tabindex]')).toHaveAccessibleName(/./)
      found.push(
        ...(await accessibilityFaults()),
        ...(await smallTargets()),
        ...(await untranslated(ownWords)),
        ...(await brokenRules()),
      )
      expect(found).toEqual([])
    })
})
