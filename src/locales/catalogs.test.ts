import { expect, test } from 'vitest'

type Catalog = Record<string, string | Record<string, string>>
const catalogs = import.meta.glob<Catalog>('./??.json', { import: 'default', eager: true })
const slovak = catalogs['./sk.json']!
const languages = Object.keys(catalogs).map((file) => file.slice(2, 4))

/** Where a language joins its pieces otherwise, leaves out the phone number or a link, or sets nothing in bold. */
const exceptions: Record<string, string[]> = {
  en: [
    'The maximum length allowed is {0}',
    'The minimum value allowed is {0}',
    ', ktoré práve prebiehajú',
    'Svojim podpisom potvrdzujem, že som si prečítal návrh ',
    'Zmluvy o riadení portfólia ',
    'a oboznámil som sa so ',
    'Cenníkom služieb ',
    'Pre potvrdenie žiadosti o zmenu osobných údajov prosím zadajte SMS kód, ktorý sme vám zaslali na telefónne číslo {0}',
    'Kelvo, o. c. p., a. s. Všetky práva vyhradené.',
  ],
  hr: [', ktoré práve prebiehajú'],
  hu: ['PEPP_investment_plan_description'],
  ro: [', ktoré práve prebiehajú', 'PEPP_investment_plan_description'],
}

/** The texts of an entry that the language can show; of a plural entry only the forms that its rules choose. */
function texts(entry: string | Record<string, string>, language: string) {
  if (typeof entry === 'string') return [entry]
  return new Intl.PluralRules(language).resolvedOptions().pluralCategories.map((form) => entry[form] ?? '')
}

/** What a translation takes over as it is: blanks at the ends, placeholders, tags. */
function frame(text: string) {
  const inside = text.replace(/href='[^']*'/g, 'href').match(/\{\d\}|<[^ ][^>]*>/g) ?? []
  return [text.startsWith(' '), ...inside, text.endsWith(' ')].join()
}

const tag =
  /<(b|strong)( class='highlight-rules')?>[^<]*<\/\1>|<a href='https:\/\/[^' ]+'( target='_blank')?>[^<]*<\/a>/g
const hasOddMarkup = (text: string) => /<[^ ]|&(?!nbsp;)\w+;/.test(text.replace(tag, ''))

test.each(languages)('%s: every text is there, in the Slovak order, and can be shown', (language) => {
  const catalog = catalogs[`./${language}.json`]!
  expect(Object.keys(catalog)).toEqual(Object.keys(slovak))
  const broken = (entry: Catalog[string]) => texts(entry, language).some((text) => !text.trim() || hasOddMarkup(text))
  expect(Object.keys(catalog).filter((key) => broken(catalog[key]!))).toEqual([])
})

test.each(languages)('%s: blanks, placeholders and tags are those of the Slovak text', (language) => {
  const catalog = catalogs[`./${language}.json`]!
  const differs = (key: string) =>
    texts(catalog[key]!, language).some((text) => frame(text) !== frame(texts(slovak[key]!, 'sk')[0]!))
  expect(Object.keys(slovak).filter(differs)).toEqual(exceptions[language] ?? [])
})

/** The end of the catalog, and texts about Polish products, which are not offered in every language. */
const unread = [
  'last_row',
  'product_modal_zloty_bond_portfolio_dynamic_text',
  'PEPP_PL_investment_frequency_regular_deposit',
  'PEPP_PL_investment_frequency_first_tooltip',
  'PEPP_PL_investment_frequency_second_tooltip',
]
test.each(languages)('%s: nobody reads the id of a text in its place', (language) => {
  const catalog = catalogs[`./${language}.json`]!
  const isId = (key: string) => /^\w+_\w+$/.test(key) && catalog[key] === key
  expect(Object.keys(catalog).filter((key) => isId(key) && !unread.includes(key))).toEqual([])
})

test.each(languages)('%s: no message sends people to the chat, which exists only in Slovak', (language) => {
  const isAboutChat = (text: string) => /(?<!\p{L})(chat(?!a|bot|k)|cza[ct])/iu.test(text)
  const catalog = catalogs[`./${language}.json`]!
  expect(Object.keys(catalog).filter((key) => texts(catalog[key]!, language).some(isAboutChat))).toEqual([])
})
