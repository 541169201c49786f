import { ref } from 'vue'
import { logFailure } from '../../core/log'

/**
 * For a screen that fills a store or itself when it opens: `const { state, load } = useLoadState(() => accounts.ready())`.
 * `ScreenLoader`, `LoadFailure` and its content follow `state`; `load` tries again.
 */
export function useLoadState(work: () => Promise<unknown>) {
  const state = ref<'loading' | 'there' | 'failed'>('loading')
  async function load() {
    state.value = 'loading'
    try {
      await work()
      state.value = 'there'
    } catch (failure) {
      logFailure(failure)
      state.value = 'failed'
    }
  }
  void load()
  return { state, load }
}
