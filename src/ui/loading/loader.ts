import { loadingController, useBackButton } from '@ionic/vue'
import { nextTick, ref, watch } from 'vue'
import { t, type TextKey } from '../../core/texts'
import { giveFocus } from '../focus'

const isLoading = ref(false)
const running = new Set<symbol>()
let message = ''

/**
 * While something is on its way that nobody must change, the page and its sheets take no tap and no key. Taps start it by
 * `action`; what only loads locks nothing.
 */
export const loader = {
  isLoading: () => isLoading.value,
  /** Returns a function that ends it. The page stays blocked while something else is running. */
  startLoading(text: TextKey = 'Načítavanie...') {
    const mine = Symbol()
    running.add(mine)
    if (!isLoading.value) message = `${t(text)}...`
    isLoading.value = true
    return () => {
      running.delete(mine)
      isLoading.value = running.size > 0
    }
  },
  /** Ends all of them, for example because the client has left the screen. */
  clearLoading() {
    running.clear()
    isLoading.value = false
  },
  /** Resolves when the page takes taps, keys and the focus. */
  async unlocked() {
    if (isLoading.value) await new Promise((resolve) => watch(isLoading, resolve, { once: true }))
    await nextTick()
  },
}

watch(
  isLoading,
  (_, __, onCleanup) => {
    if (!isLoading.value) return
    const focused = document.activeElement as HTMLElement | null // a page that takes no key loses it
    const { unregister } = useBackButton(200, () => {}) // before every sheet and screen
    let overlay: HTMLIonLoadingElement | undefined
    let isOver = false
    const show = async () => {
      overlay = await loadingController.create({ message, spinner: 'crescent', cssClass: 'loader' })
      if (isOver) overlay.remove()
      else void overlay.present()
    }
    const patience = setTimeout(show, 500) // most replies are there by then
    onCleanup(async () => {
      isOver = true
      clearTimeout(patience)
      unregister()
      overlay?.blur() // a sheet that closes meanwhile gives the focus to its opener
      await overlay?.dismiss()
      await nextTick()
      const isClosing = focused?.closest('ion-modal')?.isOpen === false
      if (document.activeElement === document.body && !isClosing) giveFocus(focused)
    })
  },
  { flush: 'sync' },
)
