import { computed, nextTick, reactive } from 'vue'
import type { HttpFailure } from '../../core/http'
import type { Message } from '../../core/texts'
import type { Field } from './field'
import { scrollToInvalidField, toastInvalidFields } from './invalid-fields'
import type { ServerErrors } from './messages'
import type { Rule } from './rules'

/** The rules of each field by name, in the order in which they complain. A field that isn't shown gets none. */
export type Rules<F> = { [name in keyof F]?: Partial<Record<string, Rule>> }

/**
 * A form whose fields hold anything: texts, records, lists. A field is touched when the client writes in it or the form
 * is checked; what the screen fills in touches nothing.
 */
export function useForm<F extends object>(form: F, rules: () => Rules<F>) {
  const names = Object.keys(form) as (keyof F & string)[]
  const touched = reactive(new Set<string>())
  const current = computed(rules)
  const broken = (name: keyof F) =>
    Object.entries((current.value[name] ?? {}) as Record<string, Rule>).filter(([, rule]) => !rule(form[name]))

  const field = (name: keyof F & string): Field => ({
    get $model() {
      return form[name]
    },
    set $model(value) {
      form[name] = value as F[typeof name]
      touched.add(name)
    },
    get $dirty() {
      return touched.has(name)
    },
    get $invalid() {
      return broken(name).length > 0
    },
    get $error() {
      return this.$dirty && this.$invalid
    },
    get $errors() {
      const errors = this.$dirty ? broken(name) : []
      return errors.map(([$validator, { message }]) => ({ $validator, $message: message() }))
    },
    $touch: () => void touched.add(name),
    $reset: () => void touched.delete(name),
  })
  const fields = Object.fromEntries(names.map((name) => [name, field(name)])) as { [name in keyof F]-?: Field<F[name]> }

  /** Returns the names of the invalid fields. Shows what is wrong with them, and moves the focus to the first one. */
  function check() {
    for (const name of names) touched.add(name)
    const invalid = names.filter((name) => fields[name].$invalid)
    if (invalid.length) void scrollToInvalidField()
    return invalid
  }
  return { fields, check }
}

/** Brings the first fault into view and names two. */
export async function showFaults(names: string[], labels: Record<string, Message>) {
  void toastInvalidFields([...new Set(names)], labels)
  await scrollToInvalidField()
}

/** What the back end says of each field, for the inputs' `vBe`. The first of them comes into view. */
export function refusedFields(failure: unknown) {
  void nextTick().then(scrollToInvalidField) // the inputs hear of it after this
  return (failure as HttpFailure).response?.data?.error as ServerErrors
}
