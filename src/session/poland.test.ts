import { expect, test } from 'vitest'
import type { Language } from '../core/languages'
import { setLanguage } from '../core/texts'
import { isOfferedZloty } from './poland'

test.each<[Language, object, boolean]>([
  ['pl', {}, true],
  ['en', { country_iso: 'SK', tax_country_iso: 'PL' }, true],
  ['en', { country_iso: 'PL', tax_country_iso: null }, true],
  ['en', {}, false],
  ['sk', { country_iso: 'PL' }, false],
])('products in zloty in the language "%s" for the client %j: %s', async (language, client, isShown) => {
  await setLanguage(language)
  expect(isOfferedZloty(client)).toBe(isShown)
})
