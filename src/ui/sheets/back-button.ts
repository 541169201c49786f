import { useBackButton } from '@ionic/vue'
import { onUnmounted } from 'vue'

/** While the component lives, and is open, the phone's back button closes it instead of leaving the screen. */
export function closeOnBack(close: () => void, isOpen = () => true) {
  // Before the toolkit's sheets, which take 100.
  const { unregister } = useBackButton(101, (next) => (isOpen() ? close() : next()))
  onUnmounted(unregister)
}
