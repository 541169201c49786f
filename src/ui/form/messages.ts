import { tServer } from '../../core/texts'
import type { Field } from './field'

/** Why the back end refused a form: one text, the texts of one field, or those of all fields by name. */
export type ServerErrors = string | string[] | Record<string, string | string[]> | null

/** The back end's texts for the field `name`; without a name, all that was handed over. */
export function serverTexts(vBe: ServerErrors = null, name?: string): string[] {
  const own = name === undefined ? vBe : (vBe as Record<string, string | string[]> | null)?.[name]
  return (typeof own === 'string' ? [own] : Object.values(own ?? {}).flat()).filter(Boolean).map(tServer)
}

/**
 * What the frame of an input shows when something is wrong: `<FieldFrame v-bind="faults(fields.email)">`. One text at a
 * time, the form's own before the back end's.
 */
export function faults(
  field: Field,
  { vBe, name, showErrors = true }: { vBe?: ServerErrors; name?: string; showErrors?: boolean } = {},
) {
  const refused = serverTexts(vBe, name)
  const own = field.$error && showErrors ? field.$errors.slice(0, 1).map(({ $message }) => $message) : []
  return { invalid: field.$error || refused.length > 0, notes: own.length ? own : refused }
}
