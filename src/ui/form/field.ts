import { onUnmounted } from 'vue'

/** What an input sees of the form's validation. */
export interface Field<T = unknown> {
  /** Writing marks the field as touched. */
  $model: T
  readonly $dirty: boolean
  readonly $invalid: boolean
  /** Touched and invalid: only then an input complains. */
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

/** With a delay, errors hide while one types and come back `delay` ms after the last change. */
export function useDelayedTouch(field: () => Field, delay: () => number) {
  let pending: ReturnType<typeof setTimeout>
  onUnmounted(() => clearTimeout(pending)) // the form may be gone with the screen
  return () => {
    clearTimeout(pending)
    if (!delay()) return field().$touch()
    field().$reset()
    pending = setTimeout(() => field().$touch(), delay())
  }
}
