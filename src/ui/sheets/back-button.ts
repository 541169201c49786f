import { useBackButton } from '@ionic/vue'
import { onUnmounted } from 'vue'
import { isVisible } from '../../core/visible'
import { loader } from '../loading/loader'

/** The toolkit's own that are open. */
export const questions = ':is(ion-modal, ion-alert):not(.overlay-hidden)'
const covers = new Set<() => boolean>()

/** While the component lives, and is open, the phone's back button closes it instead of leaving the screen. */
export function closeOnBack(close: () => void, isOpen = () => true) {
  // Before the toolkit's sheets, which take 100.
  const { unregister } = useBackButton(101, (next) => (isOpen() ? close() : next()))
  covers.add(isOpen)
  onUnmounted(() => {
    unregister()
    covers.delete(isOpen)
  })
}

/** Something stands over the screen, or is about to: a question that comes by itself waits for another time. */
export const isCovered = () =>
  !isVisible.value ||
  loader.isLoading() ||
  [...covers].some((isOpen) => isOpen()) ||
  Boolean(document.querySelector(questions))
