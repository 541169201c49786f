import { afterEach, expect, test } from 'vitest'
import table from '../locales/countries.json'
import { europeanCountriesArray, getCountryDetails, phonePrefixes, sortedCountriesByEuThenName } from './countries'
import { VALID_LANGUAGES } from './languages'
import { setLanguage } from './texts'

type Names = { alpha2: string; name: string }[]
const lists = import.meta.glob<Names>('../locales/country-names/*.json', { import: 'default', eager: true })

afterEach(() => setLanguage('sk'))

test.each(VALID_LANGUAGES)('%s: every country has a name, and no two the same', (code) => {
  const names = new Map(lists[`../locales/country-names/${code}.json`]!.map(({ alpha2, name }) => [alpha2, name]))
  const shown = table.map((country) => names.get(country.ISO3166_1_Alpha_2.toLowerCase())?.trim())
  expect(table.filter((_, i) => !shown[i])).toEqual([])
  expect(new Set(shown).size).toBe(248)
})

test.each([
  ['sk', 'Grécko, Holandsko, Chorvátsko, Írsko'],
  ['pl', 'Cypr, Czechy, Dania'],
  ['pl', 'Hiszpania, Holandia, Chorwacja, Irlandia'],
  ['en', 'Ukraine, United Kingdom of Great Britain and Northern Ireland, Afghanistan, Åland Islands, Albania'],
] as const)('%s: Europe first, then the world, each in Slovak order: %s', async (code, run) => {
  await setLanguage(code)
  const titles = sortedCountriesByEuThenName(await getCountryDetails()).map(({ title }) => title)
  expect(titles.join(', ')).toContain(run)
})

test('each phone prefix appears once, with its best-known country', async () => {
  const prefixes = phonePrefixes(await getCountryDetails())
  expect(new Set(prefixes.map(({ title }) => title)).size).toBe(prefixes.length)
  const country = (title: string) => prefixes.find((prefix) => prefix.title === title)?.value
  expect(['+1', '+7', '+39', '+44', '+47', '+421', '+672'].map(country)).toEqual([
    'US',
    'RU',
    'IT',
    'GB',
    'NO',
    'SK',
    'HM',
  ])
  expect(prefixes.slice(0, 3).map(({ title }) => title)).toEqual(['+30', '+31', '+32'])
  expect(prefixes[europeanCountriesArray.length]!.title).toBe('+1')
})
