import { computed, shallowRef } from 'vue'
import type { Message } from '../../core/texts'
import { untilVisible } from '../../core/visible'
import { useIsHere } from '../action'
import { presentToast } from './toast'

export interface Result {
  type: 'success' | 'warning'
  text: Message
}

/**
 * The result of an action, for `AAlertMessage` or `ModalInfo`. If the client has left the screen, a toast shows it.
 */
export function useResult() {
  const isHere = useIsHere()
  const result = shallowRef<Result>()
  async function show(newest: Result) {
    await untilVisible() // the client may leave the locked screen without the PIN
    if (isHere()) result.value = newest
    else void presentToast(newest.text, newest.type)
  }
  return computed({
    get: () => result.value,
    set: (newest) => void (newest ? show(newest) : (result.value = undefined)),
  })
}
