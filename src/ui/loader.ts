import { loadingController } from '@ionic/vue'
import { ref } from 'vue'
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
