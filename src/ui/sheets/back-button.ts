import { useBackButton } from '@ionic/vue'
import { onUnmounted } from 'vue'

/** While the component lives, the phone's back button closes it instead of leaving the screen. */
export function closeOnBack(close: () => void) {
  const { unregister } = useBackButton(101, close) // before the toolkit's sheets, which take 100
  onUnmounted(unregister)
}
