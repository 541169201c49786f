import { defineConfig } from '@playwright/test'
import { findChromium } from './scripts/chromium.mjs'

const port = Number(process.env.PORT ?? 5173) + 1000 // the port of the preview server in vite.config.ts
const address = `http://127.0.0.1:${port}`

export default defineConfig({
  testDir: 'tests',
  fullyParallel: true,
  workers: '75%',
  forbidOnly: Boolean(process.env.CI),
  reporter: 'list',
  timeout: 120_000, // tests must also pass on a slow machine
  expect: { timeout: 30_000 },
  use: {
    baseURL: address,
    viewport: { width: 390, height: 844 },
    hasTouch: true,
    locale: 'sk-SK',
    timezoneId: 'Europe/Bratislava',
    launchOptions: { executablePath: findChromium() },
  },
  webServer: {
    command: 'npx vite build && npx vite preview --host 127.0.0.1',
    url: address,
    timeout: 120_000,
    reuseExistingServer: !process.env.CI,
  },
})
