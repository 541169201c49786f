import { useBackButton } from '@ionic/vue'
import { nextTick, ref, watch } from 'vue'
import { t, type TextKey } from '../../core/texts'
import { focusedNow } from '../focus'

const isLoading = ref(false)
const running = new Set<symbol>()
let message = ''
/** Settled when the last overlay has gone and the focus is back. */
let over: Promise<unknown> | undefined

/**
 * Blocks taps and keys on the page and its sheets while a change is sent. For taps, `action` does this. Don't use it
 * for requests that only load data.
 */
export const loader = {
  isLoading: () => isLoading.value,
  /** Blocks the page. Returns a function that ends this. The page stays blocked while other calls have not ended. */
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
  /** Accepts taps and keys again, for example because the client has left the screen. */
  clearLoading() {
    running.clear()
    isLoading.value = false
  },
  /** Resolves when the page accepts taps, keys and the focus again. */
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
    const focused = focusedNow() // a blocked page loses the focus
    const { unregister } = useBackButton(200, () => {}) // has priority over all sheets and screens
    let overlay: HTMLIonLoadingElement | undefined
    let isOver = false
    const show = async () => {
      const { loadingController } = await import('../late-toolkit')
      overlay = await loadingController.create({ message, spinner: 'crescent', cssClass: 'loader' })
      if (isOver) overlay.remove()
      else void overlay.present()
    }
    const timer = setTimeout(show, 500) // most responses are faster
    const end = async () => {
      isOver = true
      clearTimeout(timer)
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
