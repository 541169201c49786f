import { type Ref, watch } from 'vue'
import { logFailure } from '../../core/log'
import { moneyChanged } from './money-changed'

/**
 * Repeats a request every few seconds while the server still works on a change. Then everything that depends on the change
 * loads again. Stops when the screen closes.
 */
export const pollWhile = (isPending: Readonly<Ref<boolean>>, poll: () => Promise<unknown>) =>
  watch(
    isPending,
    (_, __, onCleanup) => {
      if (!isPending.value) return
      const ask = async () => {
        await poll()
        if (!isPending.value) await moneyChanged()
      }
      const timer = setInterval(() => ask().catch(logFailure), 3000)
      onCleanup(() => clearInterval(timer))
    },
    { immediate: true },
  )
