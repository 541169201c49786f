import { shallowRef, watch } from 'vue'
import table from '../locales/countries.json'
import { type Language, languages } from './languages'
import { logFailure } from './log'
import { language } from './texts'

/** A country to choose: its name in the app's language, its ISO code, and its phone prefix without the plus sign. */
export interface CountryOption {
  title: string
  value: string
  dial: number
}
type CountryName = { alpha2: string; name: string }

const nameFiles: Record<Language, () => Promise<{ default: CountryName[] }>> = {
  sk: () => import('../locales/country-names/sk.json'),
  en: () => import('../locales/country-names/en.json'),
  cs: () => import('../locales/country-names/cs.json'),
  pl: () => import('../locales/country-names/pl.json'),
  hu: () => import('../locales/country-names/hu.json'),
  hr: () => import('../locales/country-names/hr.json'),
  ro: () => import('../locales/country-names/ro.json'),
}

/** The country where a user of the current language probably lives. */
export const countryOfLanguage = (): string => languages[language()].country

/** The countries at the top of every list. */
export const europeanCountriesArray = [
  'AT',
  'BE',
  'BG',
  'CY',
  'CZ',
  'DE',
  'DK',
  'EE',
  'ES',
  'FI',
  'FR',
  'GB',
  'GR',
  'HU',
  'HR',
  'IE',
  'IS',
  'IT',
  'LT',
  'LI',
  'LU',
  'LV',
  'MT',
  'NL',
  'NO',
  'PL',
  'PT',
  'RO',
  'SE',
  'SI',
  'SK',
  'UA',
]

/** All countries, sorted by name. Uses the Slovak order for every language: "ch" comes after "h". */
export async function getCountryDetails(): Promise<CountryOption[]> {
  const { default: named } = await nameFiles[language()]()
  const names = new Map(named.map(({ alpha2, name }) => [alpha2.toUpperCase(), name]))
  const options = table.map((country) => ({
    title: names.get(country.ISO3166_1_Alpha_2) ?? country.Country_Name,
    value: country.ISO3166_1_Alpha_2,
    dial: country.Dial,
  }))
  return options.sort((a, b) => a.title.localeCompare(b.title, 'sk'))
}

/** All countries, in the current language of the app. Empty until they have loaded. */
export function useCountries() {
  const countries = shallowRef<CountryOption[]>([])
  const load = (code: Language) =>
    getCountryDetails()
      .then((all) => code === language() && (countries.value = all))
      .catch(logFailure)
  watch(language, load, { immediate: true })
  return countries
}

export function sortedCountriesByEuThenName(countries: CountryOption[]) {
  const isEuropean = ({ value }: CountryOption) => europeanCountriesArray.includes(value)
  return [...countries.filter(isEuropean), ...countries.filter((country) => !isEuropean(country))]
}

/**
 * The country to show for a prefix that several countries share. For others, the first country of the list is shown.
 */
const prefixOwners: Record<number, string> = { 1: 'US', 7: 'RU', 672: 'HM' }

/** One option for each phone prefix, with a country as its value. */
export function phonePrefixes(countries: CountryOption[]) {
  const byDial = sortedCountriesByEuThenName([...countries].sort((a, b) => a.dial - b.dial))
  const first = byDial.filter(({ dial }, i) => byDial.findIndex((other) => other.dial === dial) === i)
  return first.map(({ dial, value }) => ({ title: `+${dial}`, value: prefixOwners[dial] ?? value }))
}

/** "+421" for "SK" */
export const phonePrefixOf = (country: string) =>
  `+${table.find(({ ISO3166_1_Alpha_2 }) => ISO3166_1_Alpha_2 === country)?.Dial ?? ''}`
