import { shallowRef } from 'vue'
import type { Message } from '../../core/texts'
import { untilVisible } from '../../core/visible'
import { useIsHere } from '../action'
import { presentToast } from './toast'

export interface Result {
  type: 'success' | 'warning'
  text: Message
}

/**
 * The result of an action, for `AAlertMessage` or `ModalInfo`. `report` sets it; if the client has left the screen, it
 * shows a toast instead. Set `result` to undefined to remove the message.
 */
export function useResult() {
  const isHere = useIsHere()
  const result = shallowRef<Result>()
  async function report(text: Message, type: Result['type']) {
    await untilVisible() // the client may leave the locked screen without the PIN
    if (isHere()) result.value = { text, type }
    else void presentToast(text, type)
  }
  return { result, report }
}
