import { nextTick, onUnmounted, toValue } from 'vue'

/** What an input sees of the form's validation. */
export interface Field<T = unknown> {
  $model: T
  readonly $dirty: boolean
  readonly $invalid: boolean
  readonly $error: boolean
  readonly $errors: FieldError[]
  $touch(): void
  $reset(): void
}
/** `$validator`: the key under which the form's rules list the one that failed. */
export interface FieldError {
  $message: string
  $validator: string
}

export interface Status {
  $value: any
  readonly $dirty: boolean
  readonly $invalid: boolean
  readonly $error: boolean
  readonly $issues: readonly { $message: string; $rule: string }[]
  readonly $rules: object
  $touch(): void
  $reset(options?: { keepValidationState?: boolean }): void
}
type FieldOf<S extends Status> = Field<Exclude<S['$value'], undefined>> & {
  // Regle adds undefined to every value's type
  readonly [rule in keyof S['$rules']]: { readonly $invalid: boolean }
}

export function field<S extends Status>(source: S | (() => S)): FieldOf<S> {
  return new Proxy({} as FieldOf<S>, {
    get(_, name: string) {
      const status = toValue(source)
      if (name === '$model') return status.$value
      if (name === '$errors') return status.$issues.map((i) => ({ $message: i.$message, $validator: i.$rule }))
      if (name === '$reset') return () => status.$reset({ keepValidationState: true }) // the errors hide, the rules still hold
      const rule = (status.$rules as Record<string, { $valid: boolean }>)[name]
      return rule ? { $invalid: !rule.$valid } : status[name as keyof S]
    },
    set: (_, name, value) => name === '$model' && ((toValue(source).$value = value), true),
  })
}

/** Errors hide while one types, and come back `delay` ms after the last change. */
export function useDelayedTouch(field: () => Field, delay: () => number) {
  let pending: ReturnType<typeof setTimeout>
  onUnmounted(() => clearTimeout(pending)) // the form may be gone with the screen
  return async () => {
    clearTimeout(pending)
    pending = setTimeout(() => field().$touch(), delay())
    await nextTick() // only now has the form marked the written field as touched
    field().$reset()
  }
}
