import { type Ref, watch } from 'vue'
import { moneyChanged } from './money-changed'

interface Query {
  isError: boolean
  refetch: (options: { cancelRefetch: boolean }) => Promise<unknown>
}

/**
 * Repeats a request every few seconds while the server still works on a change. Then everything that depends on the change
 * loads again. Stops when the screen closes.
 */
export const pollWhile = (isPending: Readonly<Ref<boolean>>, query: Query) =>
  watch(
    [isPending, () => query.isError],
    ([isWaiting, hasFailed], [wasWaiting], onCleanup) => {
      if (!isWaiting) return void (wasWaiting && moneyChanged())
      // By default, each request would cancel the one before, so a slow response would never be used.
      const repeat = () => query.refetch({ cancelRefetch: false })
      const timer = setInterval(repeat, hasFailed ? 10_000 : 3000) // the client sees a message after each error
      onCleanup(() => clearInterval(timer))
    },
    { immediate: true },
  )
