import { t, type TextKey } from '../../core/texts'
import type { Field } from './field'
import { type ServerErrors, serverTexts } from './messages'

/** How a round input gets its field: `:v$="{ form: fields }"`. */
export interface RoundField {
  /** The field's name, in the form and in the server's errors. */
  name: string
  form?: string
  v$?: Record<string, Record<string, Field<any>>>
  vBe?: ServerErrors
}

const messages: Record<string, TextKey> = {
  required: 'Toto pole je povinné.',
  email: 'Zadaný email nie je v správnom tvare.',
  numeric: 'Hodnota poľa musí byť číslo.',
  minLength: 'Toto pole obsahuje príliš málo znakov.',
  maxLength: 'Toto pole obsahuje príliš veľa znakov.',
  maxValue: 'Príliš vysoká hodnota',
  sameAsPassword: 'Heslá sa nezhodujú.',
  booleanRequired: 'Tento súhlas je povinný',
  agreed: 'Pre pokračovanie je potrebný súhlas s podmienkami.',
}

export const fieldOf = ({ v$, form = 'form', name }: RoundField) => v$?.[form]?.[name]

/** The errors and the state for the frame of a round input. */
export function roundState(input: RoundField) {
  const field = fieldOf(input)
  const refused = serverTexts(input.vBe, input.name)
  const errors = field?.$errors ?? []
  return {
    notes: [
      ...errors.map(({ $validator, $message }) => (messages[$validator] ? t(messages[$validator]) : $message)),
      ...refused,
    ],
    invalid: errors.length + refused.length > 0,
    passed: Boolean(field?.$dirty && !field.$invalid),
  }
}
