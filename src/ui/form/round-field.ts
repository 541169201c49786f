import type { Field } from './field'
import { type ServerErrors, serverTexts } from './messages'

/** Where a round input finds its field: `:v$="{ form: fields }"`. */
export interface RoundField {
  /** The field's name, in the form and for the back end. */
  name: string
  form?: string
  v$?: Record<string, Record<string, Field<any>>>
  vBe?: ServerErrors
}

export const fieldOf = ({ v$, form = 'form', name }: RoundField) => v$?.[form]?.[name]

/** What the frame of a round input shows. */
export function roundState(input: RoundField) {
  const field = fieldOf(input)
  const refused = serverTexts(input.vBe, input.name)
  const errors = field?.$errors ?? []
  return {
    notes: [...errors.map(({ $message }) => $message), ...refused],
    invalid: errors.length + refused.length > 0,
    passed: Boolean(field?.$dirty && !field.$invalid),
  }
}
