import { onUnmounted } from 'vue'

/** The part of a form's validation that an input needs. */
export interface Field<T = unknown> {
  /** Writing marks the field as touched. */
  $model: T
  readonly $dirty: boolean
  readonly $invalid: boolean
  /** Touched and invalid. Only then the input shows an error. */
  readonly $error: boolean
  readonly $errors: FieldError[]
  $touch(): void
  $reset(): void
}
/** `$validator`: the name of the failed rule in the form's rules. */
export interface FieldError {
  $message: string
  $validator: string
}

/** With a delay, errors are hidden while the user types, and shown `delay` ms after the last change. */
export function useDelayedTouch(field: () => Field, delay: () => number) {
  let pending: ReturnType<typeof setTimeout>
  onUnmounted(() => clearTimeout(pending)) // the form is removed with the screen
  return () => {
    clearTimeout(pending)
    if (!delay()) return field().$touch()
    field().$reset()
    pending = setTimeout(() => field().$touch(), delay())
  }
}
