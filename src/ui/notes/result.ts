import { computed, shallowRef } from 'vue'
import type { Message } from '../../core/texts'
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
  return computed({
    get: () => result.value,
    set(newest) {
      if (newest && !isHere()) void presentToast(newest.text, newest.type)
      else result.value = newest
    },
  })
}
