import { ref } from 'vue'
import { onEvent } from '../../core/bus'
import { logFailure } from '../../core/log'
import { useIsHere } from '../action'

/**
 * For a screen that fills a store or itself when it opens: `const { state, load } = useLoadState(() => accounts.ready())`.
 * Show `ScreenLoader`, `ScreenNote` or the content depending on `state`. `load` tries again.
 *
 * `work` gets `isHere`, which returns false as soon as the client has left the screen or a newer load has begun. Then it
 * must not change anything.
 *
 * `refreshes`: `work` runs again after the PIN, while the old content stays. Don't use it for data that the client changes
 * on the screen.
 */
export function useLoadState(work: (isHere: () => boolean) => Promise<unknown>, { refreshes = false } = {}) {
  const state = ref<'loading' | 'there' | 'failed'>('loading')
  const isOpen = useIsHere()
  let newest = 0
  async function run() {
    const mine = ++newest
    const isHere = () => isOpen() && mine === newest
    try {
      await work(isHere)
      if (isHere()) state.value = 'there'
    } catch (failure) {
      logFailure(failure)
      if (isHere() && state.value === 'loading') state.value = 'failed'
    }
  }
  function load() {
    state.value = 'loading'
    return run()
  }
  onEvent('refreshScreen', () => {
    if (state.value === 'failed') void load()
    else if (refreshes && state.value === 'there') void run()
  })
  void load()
  return { state, load }
}
