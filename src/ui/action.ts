import { isCancel } from 'axios'
import { _createErrorMessage, isUnanswered } from '../core/http'
import { logFailure } from '../core/log'
import { cover } from './loading/cover'
import { type Message, presentToast } from './notes/toast'

interface Choices {
  /** What the client reads when it fails, in place of the service's own reason. A function may also put things right. */
  failed?: Message | ((failure: unknown) => Message | void)
  /** False: the screen can be used meanwhile, as while a code is sent once more. */
  covers?: boolean
}

const reason = (failure: unknown): Message =>
  isUnanswered(failure)
    ? 'Služba neodpovedá. Skontrolujte pripojenie a skúste to znova.'
    : { text: _createErrorMessage(failure) }

/**
 * For every tap that sends something: `const rename = action(() => api.rename(name.value))`. While it runs, a second tap
 * does nothing and nothing else on the screen can be touched; what fails is logged and told. The way to the next screen
 * belongs into it, too. Resolves with whether it was done.
 */
export function action<A extends unknown[]>(work: (...args: A) => unknown, { failed, covers = true }: Choices = {}) {
  let isRunning = false
  return async (...args: A) => {
    if (isRunning) return false
    isRunning = true
    const uncover = covers ? cover() : undefined
    try {
      await work(...args)
      return true
    } catch (failure) {
      if (isCancel(failure)) return false // the client has signed out
      logFailure(failure)
      const words = typeof failed === 'function' ? failed(failure) : failed
      void presentToast(words ?? reason(failure), 'danger')
      return false
    } finally {
      isRunning = false
      uncover?.()
    }
  }
}
