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

export const fieldOf = ({ v$, form = 'form', name }: RoundField) => v$?.[form]?.[name]

/** The errors and the state for the frame of a round input. */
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
