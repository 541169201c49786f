import { onUnmounted, ref, shallowRef } from 'vue'

/** What the shown screen tells the frame around it. */
export const screenTitle = ref('')
export const refresh = shallowRef<() => Promise<unknown>>()

/** Pulling the screen down loads it again. */
export function onPullToRefresh(load: () => Promise<unknown>) {
  refresh.value = load
  onUnmounted(() => {
    if (refresh.value === load) refresh.value = undefined
  })
}
