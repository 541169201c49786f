import { dayjs } from '../../core/dates'
import { phonePrefixOf } from '../../core/countries'
import { fieldRows, type PersonalDataField, type PersonalDataForm, withoutSeparators } from './fields'
import type { PersonalData } from '../../session/records'

/**
 * Creates the form's values from the stored data. `residence` replaces the missing countries of empty addresses and of
 * taxes, `country` all others.
 */
export function personalDataForm(
  stored: Partial<PersonalData> = {},
  country = 'SK',
  residence = country,
): PersonalDataForm {
  const missing = {
    idType: 'OP',
    phonePrefix: phonePrefixOf(country),
    // Only the identity check stores an address without its country. The document is from the client's own country.
    country: stored.street || stored.city ? stored.nationality_iso || country : residence,
    diffCountry: residence,
    wherePayTaxes: residence,
  }
  const values = fieldRows.map(([name, { member, kind }]) => {
    const value = stored[member]
    if (kind === 'flag') return [name, Boolean(value)]
    const text = String(value || missing[name as keyof typeof missing] || (kind === 'country' ? country : ''))
    return [name, kind === 'day' ? text.split(' ')[0] : text]
  })
  return Object.fromEntries(values)
}

/** What the client has typed, with the stored data at that time. */
export interface TypedData {
  client: Partial<PersonalData>
  stored: PersonalDataForm
  form: PersonalDataForm
}
/** Combines the current stored data with typed values. A typed value is dropped if the stored value has changed since. */
export function keepTyped(typed: TypedData, client: Partial<PersonalData>, stored: PersonalDataForm): PersonalDataForm {
  const declaration: PersonalDataField = 'identityDocumentDataConfirmation' // must be confirmed again
  const kept = fieldRows.filter(
    ([name, { member }]) =>
      name !== declaration &&
      typed.form[name] !== typed.stored[name] &&
      (typed.client[member] ?? null) === (client[member] ?? null),
  )
  return { ...stored, ...Object.fromEntries(kept.map(([name]) => [name, typed.form[name]])) }
}

/** The birth date in a Slovak or Czech birth number. Undefined if the number is invalid. */
export function personalIDToDate(typed: string) {
  const number = withoutSeparators(typed)
  const [, year = '', month = '', day = ''] = /^(\d\d)(\d\d)(\d\d)\d{3,4}$/.exec(number) ?? []
  if (!year) return
  const century = number.length === 10 && Number(year) < 54 ? 20 : 19
  const ofWomen = Number(month) > 50 ? 50 : 0
  const date = `${century}${year}-${String(Number(month) - ofWomen).padStart(2, '0')}-${day}`
  return dayjs(date, 'YYYY-MM-DD', true).isValid() ? date : undefined
}
