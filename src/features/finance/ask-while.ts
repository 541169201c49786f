import { type Ref, watch } from 'vue'
import { logFailure } from '../../core/log'

/** While the service works on a change: asks again and again whether it has finished, until the screen is left. */
export const askWhile = (isPending: Readonly<Ref<boolean>>, ask: () => Promise<unknown>) =>
  watch(
    isPending,
    (_, __, onCleanup) => {
      if (!isPending.value) return
      const timer = setInterval(() => ask().catch(logFailure), 3000)
      onCleanup(() => clearInterval(timer))
    },
    { immediate: true },
  )
