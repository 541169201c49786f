import { Keyboard } from '@capacitor/keyboard'
import { ref } from 'vue'
import { isPhone } from '../core/device'

/** The height of the phone's keyboard. 0 while it is hidden. */
export const keyboardHeight = ref(0)
/** Also true while the keyboard slides away. */
let isOnScreen = false

if (isPhone()) {
  void Keyboard.addListener('keyboardWillShow', (keyboard) => {
    keyboardHeight.value = keyboard.keyboardHeight
    isOnScreen = true
  })
  void Keyboard.addListener('keyboardWillHide', () => (keyboardHeight.value = 0))
  void Keyboard.addListener('keyboardDidHide', () => (isOnScreen = false))
}

/** Takes the focus from the text field. Resolves when the keyboard is gone and the page has its full height again. */
export async function hideKeyboard() {
  if (!isOnScreen) return
  const gone = new Promise((resolve) => {
    window.addEventListener('keyboardDidHide', resolve, { once: true }) // sent by the shell
    setTimeout(resolve, 500) // the keyboard stays when another field takes the focus
  })
  if (document.activeElement instanceof HTMLElement) document.activeElement.blur()
  await gone
}
