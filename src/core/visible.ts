import { computed, shallowReactive, watch } from 'vue'

const reasons = shallowReactive<(() => boolean)[]>([])

/** Adds a reason why the screen can't be read, such as a locked app. */
export const hideWhile = (isHidden: () => boolean) => void reasons.push(isHidden)

export const isVisible = computed(() => !reasons.some((isHidden) => isHidden()))

const waiting: (() => void)[] = []
watch(isVisible, () => isVisible.value && waiting.splice(0).forEach((goOn) => goOn()))

/** Resolves as soon as the user can read the screen. Messages and everything that opens another app wait for it. */
export const untilVisible = () =>
  new Promise<void>((resolve) => (isVisible.value ? resolve() : void waiting.push(resolve)))
