import { getCurrentScope } from 'vue'
import { _createErrorMessage, isCancelled, isUnanswered } from '../core/http'
import { logFailure } from '../core/log'
import type { Message, TextKey } from '../core/texts'
import { loader } from './loading/loader'
import { presentToast } from './notes/toast'

type HandledError = Message | null | void

interface Choices {
  /**
   * The message if it fails, instead of the server's. A function can also handle the error, and returns null to show no
   * message.
   */
  failed?: Message | ((failure: unknown) => HandledError | Promise<HandledError>)
  /** False: the screen can be used meanwhile, for example while a code is sent again. */
  covers?: boolean
  /** True if the action changes nothing. Then no error is shown after the client has left the screen. */
  onlyLoads?: boolean
  /** The text to show if it takes longer, instead of "Načítavanie". */
  loading?: TextKey
}

/** The text to show for a failed request. */
export const reasonOf = (failure: unknown): Message =>
  isUnanswered(failure)
    ? 'Služba neodpovedá. Skontrolujte pripojenie a skúste to znova.'
    : { text: _createErrorMessage(failure) }

/**
 * For every tap that sends something: `const rename = action(() => api.rename(name.value))`. While it runs, it ignores
 * further taps and blocks the screen. It logs errors and shows them. Opening the next screen must also be part of
 * `work`. Resolves with true if it succeeded.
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
      if (words !== null) void presentToast(words ?? reasonOf(failure), 'danger')
      return false
    } finally {
      isRunning = false
      unblock?.()
    }
  }
}

/**
 * `const isHere = useIsHere()`: returns false after the user has left the screen. Check it before you use a late
 * response.
 */
export function useIsHere() {
  const screen = getCurrentScope()!
  return () => screen.active
}
