interface Row {
  /** The name in the language itself. */
  name: string
  /** The country of the flag to show. */
  flag: string
  /** The country and currency that its users probably have. Forms use them as defaults. */
  country: string
  currency: 'EUR' | 'CZK' | 'HUF' | 'PLN'
  /** Whether the pan-European pension is offered. */
  pension: boolean
  /** Whether the coach is available. For English, the client's country decides. */
  coach: boolean | 'by country'
  /** Whether the firm's web site has all pages in this language. Otherwise, some pages open in Slovak. */
  site: boolean
}

/**
 * The languages of the app, in the order of the settings. A new language needs a row here, and a catalog and a list of
 * countries in `src/locales/`. The compiler then names every table that lacks it.
 */
export const languages = {
  sk: { name: 'Slovenčina', flag: 'SK', country: 'SK', currency: 'EUR', pension: true, coach: true, site: true },
  en: { name: 'English', flag: 'GB', country: 'SK', currency: 'EUR', pension: true, coach: 'by country', site: true },
  cs: { name: 'Čeština', flag: 'CZ', country: 'CZ', currency: 'CZK', pension: true, coach: true, site: true },
  pl: { name: 'Polski', flag: 'PL', country: 'PL', currency: 'PLN', pension: true, coach: true, site: true },
  hu: { name: 'Magyar', flag: 'HU', country: 'HU', currency: 'HUF', pension: false, coach: false, site: true },
  hr: { name: 'Hrvatski', flag: 'HR', country: 'HR', currency: 'EUR', pension: true, coach: true, site: true },
  ro: { name: 'Română', flag: 'RO', country: 'SK', currency: 'EUR', pension: false, coach: false, site: false },
} satisfies Record<string, Row>

export type Language = keyof typeof languages
export const VALID_LANGUAGES = Object.keys(languages) as Language[]
