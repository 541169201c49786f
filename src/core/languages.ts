interface Row {
  /** As its speakers call it. */
  name: string
  /** The country whose flag stands for it. */
  flag: string
  /** Where somebody probably lives who reads it, and in which currency they save: forms begin with both. */
  country: string
  currency: 'EUR' | 'CZK' | 'HUF' | 'PLN'
  /** Whether the pan-European pension is offered in it. */
  pension: boolean
  /** Whether the household's coach speaks to its readers. Those of English live anywhere: their country decides. */
  coach: boolean | 'by country'
  /** Whether the firm's web site has every page in it; else some open in Slovak. */
  site: boolean
}

/**
 * What the app speaks, in the order of the settings. A new language is a row here, a catalog and a list of countries in
 * `src/locales/`; the compiler then names every table that lacks it.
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
