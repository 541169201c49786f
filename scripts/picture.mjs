// Creates the picture for the README: screens of the production build with Zuzana's data.
import { writeFileSync } from 'node:fs'
import { chromium } from '@playwright/test'
import { build, preview } from 'vite'
import { findChromium } from './chromium.mjs'

const screens = [
  '/authed/accounts',
  '/authed/accounts/2100401001',
  '/authed/fullscreen/quick-deposit?accountNumber=2100401001',
  '/authed/accounts/2100401001/transactions/result?from=2020-01-01&to=2100-01-01&category=F&types=DEP,FEE',
]

await build({ logLevel: 'error' })
/**
 * Another port is taken if the usual one is busy, so the address must be read from the server.
 */
const server = await preview({ preview: { host: '127.0.0.1', strictPort: false } })
const address = server.resolvedUrls.local[0]
const browser = await chromium.launch({ executablePath: findChromium() })
const context = await browser.newContext({
  viewport: { width: 390, height: 844 },
  deviceScaleFactor: 2,
  timezoneId: 'Europe/Bratislava',
})
// Must come before the requests below: `context.request` and the page share the cookies of this
// context.
await context.addCookies([{ name: 'world', value: 'picture', url: address }])
const zuzana = `${address}_sandbox/people/zuzana`
await context.request.patch(zuzana, { data: { profile: { locale: 'en' } } })
const { token } = await (await context.request.post(`${zuzana}/token`)).json()
/**
 * The PIN must be the one typed on the buttons below.
 */
const holds = { secure: { JWT: token, userPin: '1234' }, preferences: { QuickDepositDontShowAgain: 'true' } }

const page = await context.newPage()
await page.goto(`${address}?holds=${encodeURIComponent(JSON.stringify(holds))}`)
for (const digit of '1234') await page.getByRole('button', { name: RegExp(`^${digit}`) }).click()
const pictures = []
for (const screen of screens) {
  await page.goto(`${address}#${screen}`)
  // Between screens only the part after "#" changes. That loads no new document, so `goto` has
  // nothing to wait for.
  await page.waitForTimeout(3000) // until everything has loaded and animations have ended
  pictures.push((await page.screenshot()).toString('base64'))
}

/**
 * Four pictures of 197, three gaps of 10 and a padding of 10 on both sides make 838 of the 840
 * pixels. At 197 wide, a 390 × 844 screen is about 426 high, and with the padding 446.
 */
const size = { width: 840, height: 446 }
await page.setViewportSize(size)
await page.setContent(`<style>
  body { display: flex; gap: 10px; margin: 0; background: #e9e0cf; padding: 10px; box-sizing: border-box }
  img { width: 197px; border-radius: 18px }
</style>${pictures.map((data) => `<img src="data:image/png;base64,${data}">`).join('')}`)
/**
 * Playwright's own `screenshot` is used for PNG above; WebP comes from Chromium's protocol, which
 * returns it as base64.
 */
const devtools = await context.newCDPSession(page)
const { data } = await devtools.send('Page.captureScreenshot', {
  format: 'webp',
  quality: 50,
  clip: { x: 0, y: 0, ...size, scale: 2 },
})
writeFileSync('screens.webp', data, 'base64')
await browser.close()
await server.close()
