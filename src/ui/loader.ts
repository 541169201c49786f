import { loadingController } from '@ionic/vue'
import { onUnmounted, ref, watch } from 'vue'
import { tServer } from '../core/texts'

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

/** The overlay stands while the screen is busy, and goes with the screen at the latest. */
export function useLoader(isBusy: () => boolean) {
  watch(isBusy, (busy, was) => (busy ? loader.startLoading() : was && loader.clearLoading()), { immediate: true })
  onUnmounted(() => isBusy() && loader.clearLoading())
}
