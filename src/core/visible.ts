import { computed, shallowReactive, watch } from 'vue'

const reasons = shallowReactive<{ isHidden: () => boolean; mayGoOn: () => boolean }[]>([])

/**
 * Adds a reason why the screen can't be read, such as a locked app. Waiting messages are shown when `isHidden` returns
 * false, and `mayGoOn` returns true.
 */
export const hideWhile = (isHidden: () => boolean, mayGoOn = () => true) => void reasons.push({ isHidden, mayGoOn })

export const isVisible = computed(() => !reasons.some(({ isHidden }) => isHidden()))

let waiting: (() => void)[] = []
/** Drops the waiting messages after a sign-out, because they may contain client data. */
export const forgetWaiting = () => void (waiting = [])
watch(
  () => isVisible.value && reasons.every(({ mayGoOn }) => mayGoOn()),
  (isOver) => isOver && waiting.splice(0).forEach((goOn) => goOn()),
)

/** Resolves as soon as the user can read the screen. Messages wait for it. */
export const untilVisible = () =>
  new Promise<void>((resolve) => (isVisible.value ? resolve() : void waiting.push(resolve)))
