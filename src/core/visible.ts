import { computed, shallowReactive, watch } from 'vue'

const reasons = shallowReactive<(() => boolean)[]>([])

/** Says when nobody can read the screen: while the app is locked, offline or in the background. */
export const hideWhile = (isHidden: () => boolean) => void reasons.push(isHidden)

export const isVisible = computed(() => !reasons.some((isHidden) => isHidden()))

const waiting: (() => void)[] = []
watch(isVisible, () => isVisible.value && waiting.splice(0).forEach((goOn) => goOn()))

/** Resolves as soon as the user can read the screen. Messages and everything that opens another app wait for it. */
export const untilVisible = () =>
  new Promise<void>((resolve) => (isVisible.value ? resolve() : void waiting.push(resolve)))
