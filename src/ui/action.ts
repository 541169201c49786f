import { getCurrentScope } from 'vue'
import { _createErrorMessage, isCancelled, isUnanswered } from '../core/http'
import { logFailure } from '../core/log'
import type { Message, TextKey } from '../core/texts'
import { loader } from './loading/loader'
import { presentToast } from './notes/toast'

type Told = Message | null | void

interface Choices {
  /**
   * What the client reads when it fails, in place of the service's own reason. A function may also put things right; it
   * gives null when nothing more is to be said.
   */
  failed?: Message | ((failure: unknown) => Told | Promise<Told>)
  /** False: the screen can be used meanwhile, as while a code is sent once more. */
  covers?: boolean
  /** It sends nothing that counts: a failure matters to nobody who has left the screen. */
  onlyLoads?: boolean
  /** What is said while it takes longer, in place of "Načítavanie". */
  loading?: TextKey
}

const reason = (failure: unknown): Message =>
  isUnanswered(failure)
    ? 'Služba neodpovedá. Skontrolujte pripojenie a skúste to znova.'
    : { text: _createErrorMessage(failure) }

/** For what a screen has asked for by itself, and shows nothing of when it fails. */
export const tellFailure = (failure: unknown) => !isCancelled(failure) && void presentToast(reason(failure), 'danger')

/**
 * For every tap that sends something: `const rename = action(() => api.rename(name.value))`. While it runs, a second tap
 * does nothing and nothing else on the screen can be touched; what fails is logged and told. The way to the next screen
 * belongs into it, too. Resolves with whether it was done.
 */
export function action<A extends unknown[]>(
  work: (...args: A) => unknown,
  { failed, covers = true, onlyLoads, loading }: Choices = {},
) {
  const screen = getCurrentScope()
  let isRunning = false
  return async (...args: A) => {
    if (isRunning) return false
    isRunning = true
    const unblock = covers ? loader.startLoading(loading) : undefined
    try {
      await work(...args)
      return true
    } catch (failure) {
      if (isCancelled(failure)) return false // the client has signed out
      logFailure(failure)
      if (onlyLoads && !screen!.active) return false
      const words = typeof failed === 'function' ? await failed(failure) : failed
      if (words !== null) void presentToast(words ?? reason(failure), 'danger')
      return false
    } finally {
      isRunning = false
      unblock?.()
    }
  }
}

/** `const isHere = useIsHere()`: what comes late must not act on the screen that is there by then. */
export function useIsHere() {
  const screen = getCurrentScope()!
  return () => screen.active
}
