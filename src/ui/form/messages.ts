import { tServer } from '../../core/texts'
import type { Field } from './field'

/** The server's errors for a form: one text, the texts of one field, or the texts of all fields by name. */
export type ServerErrors = string | string[] | Record<string, string | string[]> | null

/** The server's errors for the field `name`. Without a name, all errors in `vBe`. */
export function serverTexts(vBe: ServerErrors = null, name?: string): string[] {
  const own = name === undefined ? vBe : (vBe as Record<string, string | string[]> | null)?.[name]
  return (typeof own === 'string' ? [own] : Object.values(own ?? {}).flat()).filter(Boolean).map(tServer)
}

/**
 * The errors for the frame of an input: `<FieldFrame v-bind="faults(fields.email)">`. Returns the first error of the
 * form's rules, or otherwise the server's errors.
 */
export function faults(
  field: Field,
  { vBe, name, showErrors = true }: { vBe?: ServerErrors; name?: string; showErrors?: boolean } = {},
) {
  const refused = serverTexts(vBe, name)
  const own = field.$error && showErrors ? field.$errors.slice(0, 1).map(({ $message }) => $message) : []
  return { invalid: field.$error || refused.length > 0, notes: own.length ? own : refused }
}
