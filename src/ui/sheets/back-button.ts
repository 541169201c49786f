import { useBackButton } from '@ionic/vue'
import { onUnmounted } from 'vue'
import { isVisible } from '../../core/visible'
import { loader } from '../loading/loader'

/** The selector for the toolkit's open sheets. On a new screen, a closed sheet gets its classes a moment later. */
export const openSheets = 'ion-modal.hydrated:not(.overlay-hidden)'
/** The selector for the toolkit's open sheets and dialogs. */
export const openOverlays = `${openSheets}, ion-alert:not(.overlay-hidden)`
/** Hides a sheet or dialog, then closes it. */
export async function closeUnseen(overlay: HTMLIonModalElement) {
  overlay.style.display = 'none'
  await overlay.dismiss()
  overlay.style.display = '' // the next time it opens, it must be visible
}

const covers = new Set<() => boolean>()

/** While the component is open, the phone's back button closes it instead of leaving the screen. */
export function closeOnBack(close: () => void, isOpen = () => true) {
  // Has priority over the toolkit's sheets, which use 100.
  const { unregister } = useBackButton(101, (next) => (isOpen() ? close() : next()))
  covers.add(isOpen)
  onUnmounted(() => {
    unregister()
    covers.delete(isOpen)
  })
}

/** True if something covers the screen, or soon will. Then don't open a dialog that the user has not requested. */
export const isCovered = () =>
  !isVisible.value ||
  loader.isLoading() ||
  [...covers].some((isOpen) => isOpen()) ||
  Boolean(document.querySelector(openOverlays))
