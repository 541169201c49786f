import { loadingController } from '@ionic/vue'
import { ref, watch } from 'vue'
import { tServer } from '../../core/texts'

const isLoading = ref(false)
let overlay: Promise<HTMLIonLoadingElement> | undefined

/** The one overlay that blocks the screen while a request runs. */
export const loader = {
  isLoading: () => isLoading.value,
  /** `text` may come translated: a text that is no key stays as it is. */
  startLoading(text = 'Načítavanie') {
    if (isLoading.value) return
    isLoading.value = true
    const mine = (overlay = loadingController.create({
      message: `${tServer(text)}...`,
      spinner: 'crescent',
      cssClass: 'loader',
    }))
    void mine.then((created) => {
      if (overlay === mine) void created.present()
      else created.remove()
    })
  },
  clearLoading() {
    isLoading.value = false
    void overlay?.then((created) => created.dismiss())
    overlay = undefined
  },
}

/**
 * For a screen that loads: the overlay comes when that takes longer than a second, so that quick replies don't make it
 * flash. It goes with the screen at the latest.
 */
export function useLoader(isBusy: () => boolean) {
  const follow = (busy: boolean, _: unknown, onCleanup: (end: () => void) => void) => {
    if (!busy) return
    let isMine = false
    const start = setTimeout(() => {
      isMine = !loader.isLoading()
      loader.startLoading()
    }, 1000)
    onCleanup(() => {
      clearTimeout(start)
      if (isMine) loader.clearLoading()
    })
  }
  watch(isBusy, follow, { immediate: true })
}
