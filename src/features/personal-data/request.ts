import { fieldRows, type PersonalDataForm, type Place } from './fields'

/** What goes out of the form, in the onboarding as in the profile. Nothing else of it is sent. */
export function buildPersonalDataPayload(form: PersonalDataForm, place: Place) {
  const rows = fieldRows.filter(([, row]) => (row.place ?? place) === place && (row.sent?.(form) ?? true))
  const members = rows.map(([name, { member, kind, nullable }]) => {
    const value = form[name]
    if (kind === 'flag') return [member, value ? 1 : 0]
    return [member, nullable || kind === 'day' ? value || null : value]
  })
  return Object.fromEntries(members) as Record<string, string | number | null>
}
