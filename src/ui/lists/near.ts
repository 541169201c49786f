import { onMounted, onUnmounted, type ShallowRef, watch } from 'vue'

const lists = new Set<object>()
export const isLongListOpen = () => lists.size > 0
/** Keeps the visible rows in place on every phone when rows above them are added or change their height. */
export function useLongList() {
  const list = {}
  lists.add(list)
  onUnmounted(() => lists.delete(list))
}

/**
 * For long lists that draw only what is near the screen. Reports each element with `data-near` that comes within 1500
 * points of the screen, or leaves this area. The value of `changed` must change when the list has new elements.
 */
export function useNear(
  list: Readonly<ShallowRef<HTMLElement | null>>,
  changed: () => unknown,
  moved: (element: HTMLElement, isNear: boolean) => void,
) {
  useLongList()
  let watcher: IntersectionObserver | undefined
  const observe = () => list.value?.querySelectorAll('[data-near]').forEach((element) => watcher?.observe(element))
  watch(changed, observe, { flush: 'post' })
  onMounted(async () => {
    const root = await list.value!.closest('ion-content')!.getScrollElement()
    if (!list.value) return // the user has left the screen
    const report = (entries: IntersectionObserverEntry[]) =>
      entries
        .filter(({ boundingClientRect }) => boundingClientRect.height) // while the PIN covers the app, nothing has moved
        .forEach(({ target, isIntersecting }) => moved(target as HTMLElement, isIntersecting))
    watcher = new IntersectionObserver(report, { root, rootMargin: '1500px 0px' })
    observe()
  })
  onUnmounted(() => watcher?.disconnect())
}
