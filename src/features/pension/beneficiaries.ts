import type { PeppBeneficiary } from '../onboarding'

/** A person in the form. */
export interface EditedBeneficiary {
  /** Identifies the person when the list changes. */
  key: number
  firstname: string
  surname: string
  pct: number | null
  pesel: string
  no_pesel: boolean
  /** "YYYY-MM-DD" */
  birthdate: string | null
}
export const MOST_BENEFICIARIES = 5

/** The data of the form. Two screens use it. */
export interface EditedBeneficiaries {
  /** 0: the people named by law. 1: the people in `persons`. */
  choice: 0 | 1 | null
  persons: EditedBeneficiary[]
}

export type PeppBeneficiariesPayload =
  | { beneficiaries_type: 'by-law' }
  | { beneficiaries_type: 'custom'; beneficiaries: PeppBeneficiary[] }

const edited = (person: PeppBeneficiary, key: number): EditedBeneficiary => ({
  key,
  firstname: person.firstname ?? '',
  surname: person.surname ?? '',
  pct: person.pct ?? null,
  pesel: person.pesel ?? '',
  no_pesel: Boolean(person.no_pesel),
  birthdate: person.birthdate?.slice(0, 10) ?? null,
})

/** Leaves out empty fields, and either the PESEL or the birth date. Only people without a PESEL need the birth date. */
const stored = ({ firstname, surname, pct, pesel, no_pesel, birthdate }: EditedBeneficiary): PeppBeneficiary => ({
  ...(firstname && { firstname }),
  ...(surname && { surname }),
  ...(pct && { pct }),
  ...(!no_pesel && pesel && { pesel }),
  ...(no_pesel && birthdate && { birthdate }),
  no_pesel: no_pesel ? 1 : null,
})
/** The birth date is sent as midnight in UTC, in all time zones. */
const sent = (person: EditedBeneficiary): PeppBeneficiary => {
  const { birthdate, ...rest } = stored(person)
  return birthdate ? { ...rest, birthdate: `${birthdate}T00:00:00.000Z` } : rest
}

export const editedBeneficiaries = (
  choice: EditedBeneficiaries['choice'],
  people?: PeppBeneficiary[] | null,
): EditedBeneficiaries => ({ choice, persons: (people ?? []).map(edited) })

/** Functions to change and send the form. */
export const useBeneficiaries = (form: EditedBeneficiaries) => ({
  add: () => form.persons.push(edited({}, 1 + Math.max(-1, ...form.persons.map(({ key }) => key)))),
  remove: (person: EditedBeneficiary) => form.persons.splice(form.persons.indexOf(person), 1),
  stored: () => (form.choice ? form.persons.map(stored) : []),
  payload: (): PeppBeneficiariesPayload =>
    form.choice
      ? { beneficiaries_type: 'custom', beneficiaries: form.persons.map(sent) }
      : { beneficiaries_type: 'by-law' },
})
