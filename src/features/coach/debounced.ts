import { shallowRef, watch } from 'vue'

/**
 * Returns a copy of the typed text. The copy changes only after the client has stopped typing for `milliseconds`, so that not
 * every letter sends a request. It becomes empty at once.
 */
export function debounced<Text extends string | undefined>(text: () => Text, milliseconds: number) {
  const settled = shallowRef(text())
  watch(text, (typed, _, onCleanup) => {
    const timer = setTimeout(() => (settled.value = typed), typed ? milliseconds : 0)
    onCleanup(() => clearTimeout(timer))
  })
  return settled
}
