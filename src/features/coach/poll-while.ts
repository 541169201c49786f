import { type Ref, watch } from 'vue'
import { moneyChanged } from './money-changed'

interface Query {
  refetch: (options: { cancelRefetch: boolean }) => Promise<unknown>
}

/**
 * Repeats a request every few seconds while the server still works on a change. Then everything that depends on the change
 * loads again. Stops when the screen closes.
 */
export const pollWhile = (isPending: Readonly<Ref<boolean>>, { refetch }: Query) =>
  watch(
    isPending,
    (_, wasPending, onCleanup) => {
      if (!isPending.value) return void (wasPending && moneyChanged())
      // By default, each request would cancel the one before, so a slow response would never be used.
      const timer = setInterval(() => refetch({ cancelRefetch: false }), 3000)
      onCleanup(() => clearInterval(timer))
    },
    { immediate: true },
  )
