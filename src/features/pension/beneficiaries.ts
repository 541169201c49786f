import { reactive, ref } from 'vue'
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

export type PeppBeneficiariesPayload =
  | { beneficiaries_type: 'by-law' }
  | { beneficiaries_type: 'custom'; beneficiaries: PeppBeneficiary[] }

let lastKey = 0
const edited = (person: PeppBeneficiary): EditedBeneficiary => ({
  key: ++lastKey,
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

/** Whether people are named, and who: what both screens edit. */
export function useBeneficiaries() {
  const persons = reactive<EditedBeneficiary[]>([])
  /** 0: those whom the law names. 1: those in the list. */
  const choice = ref<0 | 1 | null>(null)
  return {
    persons,
    choice,
    fill: (people: PeppBeneficiary[]) => persons.splice(0, Infinity, ...people.map(edited)),
    add: (person: PeppBeneficiary = {}) => persons.push(edited(person)),
    remove: (person: EditedBeneficiary) => persons.splice(persons.indexOf(person), 1),
    stored: () => persons.map(stored),
    payload: (): PeppBeneficiariesPayload =>
      choice.value === 1
        ? { beneficiaries_type: 'custom', beneficiaries: persons.map(sent) }
        : { beneficiaries_type: 'by-law' },
  }
}
export type Beneficiaries = ReturnType<typeof useBeneficiaries>
