import { computed, nextTick, reactive } from 'vue'
import type { HttpFailure } from '../../core/http'
import type { Message } from '../../core/texts'
import type { Field } from './field'
import { scrollToInvalidField, toastInvalidFields } from './invalid-fields'
import type { ServerErrors } from './messages'
import type { Rule } from './rules'

/** The rules of each field. The first broken rule is shown first. A field that isn't shown must have no rules. */
export type Rules<F> = { [name in keyof F]?: Partial<Record<string, Rule>> }

/**
 * A form whose fields can have values of any type. A field is touched when the client changes it or the form is
 * checked, but not when the screen fills it in.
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
      form[name] = value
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

/** Scrolls to the first invalid field, and shows a toast with the names of the first two. */
export async function showFaults(names: string[], labels: Record<string, Message>) {
  void toastInvalidFields([...new Set(names)], labels)
  await scrollToInvalidField()
}

/** Returns the server's errors, for `vBe` of the inputs, and scrolls to the first field with an error. */
export function refusedFields(failure: unknown) {
  void nextTick().then(scrollToInvalidField) // the inputs get the errors only after this
  return (failure as HttpFailure).response?.data?.error as ServerErrors
}
