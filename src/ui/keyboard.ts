import { Keyboard } from '@capacitor/keyboard'
import { ref } from 'vue'
import { isPhone } from '../core/device'

/** Of the phone's keyboard on the screen; 0 while it is hidden. */
export const keyboardHeight = ref(0)

if (isPhone()) {
  void Keyboard.addListener('keyboardWillShow', (keyboard) => (keyboardHeight.value = keyboard.keyboardHeight))
  void Keyboard.addListener('keyboardWillHide', () => (keyboardHeight.value = 0))
}
