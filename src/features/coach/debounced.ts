import { shallowRef, watch } from 'vue'

/**
 * Follows a typed text as soon as the client has not changed it for `milliseconds`, so that not every letter sends a
 * request. An empty text is followed at once.
 */
export function debounced<Text extends string | undefined>(text: () => Text, milliseconds: number) {
  const followed = shallowRef(text())
  watch(text, (typed, _, onCleanup) => {
    const timer = setTimeout(() => (followed.value = typed), typed ? milliseconds : 0)
    onCleanup(() => clearTimeout(timer))
  })
  return followed
}
