import { loadingController, useBackButton } from '@ionic/vue'
import { nextTick, ref, watch } from 'vue'
import { t, type TextKey } from '../../core/texts'
import { focusedNow } from '../focus'

const isLoading = ref(false)
let message = ''
/** Settled when the last overlay has gone and the focus is back. */
let over: Promise<unknown> | undefined

/**
 * While something is on its way that nobody must change, the page and its sheets take no tap and no key. Taps start it by
 * `action`; what only loads locks nothing.
 */
export const loader = {
  isLoading: () => isLoading.value,
  startLoading(text: TextKey = 'Načítavanie...') {
    if (isLoading.value) return
    message = `${t(text)}...`
    isLoading.value = true
  },
  clearLoading: () => void (isLoading.value = false),
  /** Resolves when the page takes taps, keys and the focus. */
  async unlocked() {
    if (isLoading.value) await new Promise((resolve) => watch(isLoading, resolve, { once: true }))
    await over
    await nextTick()
  },
}

watch(
  isLoading,
  (_, __, onCleanup) => {
    if (!isLoading.value) return
    const focused = focusedNow() // a page that takes no key loses it
    const { unregister } = useBackButton(200, () => {}) // before every sheet and screen
    let overlay: HTMLIonLoadingElement | undefined
    let isOver = false
    const show = async () => {
      overlay = await loadingController.create({ message, spinner: 'crescent', cssClass: 'loader' })
      if (isOver) overlay.remove()
      else void overlay.present()
    }
    const patience = setTimeout(show, 500) // most replies are there by then
    const end = async () => {
      isOver = true
      clearTimeout(patience)
      unregister()
      overlay?.blur() // a sheet that closes meanwhile gives the focus to its opener
      await overlay?.dismiss()
      await nextTick()
      const isClosing = focused.control?.closest('ion-modal')?.isOpen === false
      if (document.activeElement === document.body && !isClosing) focused.restore()
    }
    onCleanup(() => (over = end()))
  },
  { flush: 'sync' },
)
