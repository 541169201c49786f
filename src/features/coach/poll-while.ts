import { type Ref, watch } from 'vue'
import { moneyChanged } from './money-changed'

/**
 * Repeats a request every few seconds while the server still works on a change. Then everything that depends on the change
 * loads again. Stops when the screen closes.
 */
export const pollWhile = (isPending: Readonly<Ref<boolean>>, poll: () => Promise<unknown>) =>
  watch(
    isPending,
    (_, wasPending, onCleanup) => {
      if (!isPending.value) return void (wasPending && moneyChanged())
      const timer = setInterval(() => poll().catch(() => undefined), 3000)
      onCleanup(() => clearInterval(timer))
    },
    { immediate: true },
  )
