/*
 * Runs `withRealAddresses` on the raw text of each catalog with a two-letter name, so that keys
 * are checked as well as translations.
 */
import { expect, test } from 'vitest'
import { sandboxSettings } from '../src/core/settings-table'
import { withRealAddresses } from './real-addresses'

const catalogs = import.meta.glob<string>('../src/locales/??.json', { query: '?raw', import: 'default', eager: true })

test.each(Object.keys(catalogs))('in a store build no text of %s leads to an example address', (file) => {
  const settings = {
    ...sandboxSettings,
    webBaseUrl: 'https://www.firm.test',
    careersUrl: 'https://jobs.firm.test',
    slovakCareersUrl: 'https://praca.firm.test',
    clientServiceEmail: 'help@firm.test',
  }
  const texts = withRealAddresses(catalogs[file]!, settings)
  expect(texts).not.toContain('.example')
  // Without this, a catalog that never contained an example address would pass too.
  expect(texts).toContain('"general-terms-and-conditions": "https://www.firm.test/')
})
