import { type Ref, watch } from 'vue'
import { logFailure } from '../../core/log'

/** Repeats a request every few seconds while the server still works on a change. Stops when the screen closes. */
export const pollWhile = (isPending: Readonly<Ref<boolean>>, poll: () => Promise<unknown>) =>
  watch(
    isPending,
    (_, __, onCleanup) => {
      if (!isPending.value) return
      const timer = setInterval(() => poll().catch(logFailure), 3000)
      onCleanup(() => clearInterval(timer))
    },
    { immediate: true },
  )
