import { fieldRows, type PersonalDataForm, type Place } from './fields'

/** What goes out of the form, in the onboarding as in the profile. Nothing else of it is sent. */
export function buildPersonalDataPayload(form: PersonalDataForm, place: Place) {
  const rows = fieldRows.filter(([, row]) => (row.place ?? place) === place && (row.sent?.(form) ?? true))
  const members = rows.map(([name, { member, kind, nullable }]) => {
    const value = form[name]
    if (typeof value === 'boolean') return [member, value ? 1 : 0]
    const text = value.trim() // phones put a blank behind a word, and the contract is signed with the very same name
    return [member, nullable || kind === 'day' ? text || null : text]
  })
  return Object.fromEntries(members) as Record<string, string | number | null>
}
