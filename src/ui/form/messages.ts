import { tServer } from '../../core/texts'
import type { Field, FieldError } from './field'
import { customErrorMessages } from './rules'

const ownWords: Record<string, string> = customErrorMessages

export const errorText = ({ $message, $validator }: FieldError) => tServer(ownWords[$validator] ?? $message)
/** Inputs show one error at a time. */
export const firstError = (field: Field) => (field.$error ? field.$errors.slice(0, 1).map(errorText) : [])

/** Why the back end refused a form: one text, the texts of one field, or those of all fields by name. */
export type ServerErrors = string | string[] | Record<string, string | string[]> | null

/** The back end's texts for the field `name`; without a name, all that was handed over. */
export function serverTexts(vBe: ServerErrors = null, name?: string): string[] {
  const own = name === undefined ? vBe : (vBe as Record<string, string | string[]> | null)?.[name]
  return (typeof own === 'string' ? [own] : Object.values(own ?? {}).flat()).filter(Boolean)
}
