import { ref } from 'vue'
import { logFailure } from '../../core/log'
import { useIsHere } from '../action'

/**
 * For a screen that fills a store or itself when it opens: `const { state, load } = useLoadState(() => accounts.ready())`.
 * Show `ScreenLoader`, `LoadFailure` or the content depending on `state`. `load` tries again.
 *
 * `work` gets `isHere`, which returns false as soon as the client has left the screen or a newer load has begun. Then it
 * must not change anything.
 */
export function useLoadState(work: (isHere: () => boolean) => Promise<unknown>) {
  const state = ref<'loading' | 'there' | 'failed'>('loading')
  const isOpen = useIsHere()
  let newest = 0
  async function load() {
    const mine = ++newest
    const isHere = () => isOpen() && mine === newest
    state.value = 'loading'
    try {
      await work(isHere)
      if (isHere()) state.value = 'there'
    } catch (failure) {
      logFailure(failure)
      if (isHere()) state.value = 'failed'
    }
  }
  void load()
  return { state, load }
}
