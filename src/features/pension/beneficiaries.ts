import type { PeppBeneficiary } from '../onboarding'

/** A person in the form. */
export interface EditedBeneficiary {
  /** Stays with the person, wherever they stand in the list. */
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

/** What both screens edit. */
export interface EditedBeneficiaries {
  /** 0: those whom the law names. 1: those in the list. */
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

/** What is known of a person, and only what counts: the PESEL, or the birth date of those who have none. */
const stored = ({ firstname, surname, pct, pesel, no_pesel, birthdate }: EditedBeneficiary): PeppBeneficiary => ({
  ...(firstname && { firstname }),
  ...(surname && { surname }),
  ...(pct && { pct }),
  ...(!no_pesel && pesel && { pesel }),
  ...(no_pesel && birthdate && { birthdate }),
  no_pesel: no_pesel ? 1 : null,
})
/** The day goes out as its midnight in UTC, wherever the phone is. */
const sent = (person: EditedBeneficiary): PeppBeneficiary => {
  const { birthdate, ...rest } = stored(person)
  return birthdate ? { ...rest, birthdate: `${birthdate}T00:00:00.000Z` } : rest
}

export const editedBeneficiaries = (
  choice: EditedBeneficiaries['choice'],
  people: PeppBeneficiary[] = [],
): EditedBeneficiaries => ({ choice, persons: people.map(edited) })

/** What can be done with the list. */
export const useBeneficiaries = (form: EditedBeneficiaries) => ({
  add: () => form.persons.push(edited({}, 1 + Math.max(-1, ...form.persons.map(({ key }) => key)))),
  remove: (person: EditedBeneficiary) => form.persons.splice(form.persons.indexOf(person), 1),
  stored: () => (form.choice ? form.persons.map(stored) : []),
  payload: (): PeppBeneficiariesPayload =>
    form.choice
      ? { beneficiaries_type: 'custom', beneficiaries: form.persons.map(sent) }
      : { beneficiaries_type: 'by-law' },
})
