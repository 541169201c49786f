import { dayjs } from '../../core/dates'
import { phonePrefixOf } from '../../core/countries'
import { fieldRows, type PersonalDataField, type PersonalDataForm } from './fields'
import type { PersonalData } from './records'

/** The form with what is stored. A missing country is `country`; for the taxes `taxCountry`. */
export function personalDataForm(
  stored: Partial<PersonalData> = {},
  country = 'SK',
  taxCountry = country,
): PersonalDataForm {
  const missing = { idType: 'OP', phonePrefix: phonePrefixOf(country), wherePayTaxes: taxCountry }
  const values = fieldRows.map(([name, { member, kind }]) => {
    const value = stored[member]
    if (kind === 'flag') return [name, Boolean(value)]
    const text = String(value || missing[name as keyof typeof missing] || (kind === 'country' ? country : ''))
    return [name, kind === 'day' ? text.split(' ')[0] : text]
  })
  return Object.fromEntries(values)
}

/** A form that was filled in over what was stored then. */
export interface TypedData {
  client: Partial<PersonalData>
  stored: PersonalDataForm
  form: PersonalDataForm
}
/** The form over what is stored by now: what was typed stays where that tells nothing new. */
export function keepTyped(typed: TypedData, client: Partial<PersonalData>, stored: PersonalDataForm): PersonalDataForm {
  const declaration: PersonalDataField = 'identityDocumentDataConfirmation' // it was about what stood there
  const kept = fieldRows.filter(
    ([name, { member }]) =>
      name !== declaration &&
      typed.form[name] !== typed.stored[name] &&
      (typed.client[member] ?? null) === (client[member] ?? null),
  )
  return { ...stored, ...Object.fromEntries(kept.map(([name]) => [name, typed.form[name]])) }
}

/** The birth date that a Slovak or Czech birth number tells; nothing for a number that tells none. */
export function personalIDToDate(number: string) {
  const [, year = '', month = '', day = ''] = /^(\d\d)(\d\d)(\d\d)\d{3,4}$/.exec(number) ?? []
  if (!year) return
  const century = number.length === 10 && Number(year) < 54 ? 20 : 19
  const ofWomen = Number(month) > 50 ? 50 : 0
  const date = `${century}${year}-${String(Number(month) - ofWomen).padStart(2, '0')}-${day}`
  return dayjs(date, 'YYYY-MM-DD', true).isValid() ? date : undefined
}
