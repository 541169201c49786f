import { expect, test } from 'vitest'
import { addresses } from './addresses'
import type { Language } from './languages'
import { setLanguage } from './texts'

test.each<[Language, string, string]>([
  ['sk', 'sk/o-nas/caste-otazky-faq#info-1', 'sk/pre-contractual-information.pdf'],
  ['en', 'en/about-us/faq#info-1', 'en/pre-contractual-information.pdf'],
  ['ro', 'sk/o-nas/caste-otazky-faq#info-1', 'sk/pre-contractual-information.pdf'],
])('links for the language "%s" lead to existing pages', async (language, questions, document) => {
  await setLanguage(language)
  expect(addresses.questions('#info-1')).toMatch(new RegExp(`/${questions}$`))
  expect(addresses.preTrade()).toMatch(new RegExp(`/${document}$`))
})
