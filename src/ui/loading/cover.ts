import { useBackButton } from '@ionic/vue'
import { computed, nextTick, shallowReactive, watch } from 'vue'
import { loader } from './loader'

const running = shallowReactive(new Set<symbol>())

/** The page and its sheets take no tap and no key: something is on its way that they must not change. */
export const isCovered = computed(() => running.size > 0)

/** Covers the page until the returned function is called, or until another screen takes its place. */
export function cover() {
  const work = Symbol()
  running.add(work)
  return () => void running.delete(work)
}
export const uncover = () => running.clear()

watch(
  isCovered,
  (_, __, onCleanup) => {
    if (!isCovered.value) return
    const focused = document.activeElement as HTMLElement | null // a covered page loses it
    const patience = setTimeout(loader.startLoading, 500) // most replies are there by then
    const { unregister } = useBackButton(200, () => {}) // before every sheet and screen
    onCleanup(async () => {
      clearTimeout(patience)
      loader.clearLoading()
      unregister()
      await nextTick()
      if (document.activeElement === document.body) focused?.focus({ preventScroll: true })
    })
  },
  { flush: 'sync' },
)
