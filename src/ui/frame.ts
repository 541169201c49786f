import { onUnmounted, ref, shallowRef } from 'vue'

/** What the shown screen tells the frame around it. */
export const screenTitle = ref('')
export const refresh = shallowRef<() => Promise<unknown>>()
/** An episode is in the player: only then the frame fetches it. */
export const isListening = ref(false)

/** An article or an episode. Only podcasts always say what they are. */
export interface ShownItem {
  id: string | number
  type?: string
  title: string
  /** Where others find it; articles have a `url` instead. */
  link?: string
  url?: string
}
/** What a detail shows: the buttons in the header share and mark it. */
export const shownItem = shallowRef<ShownItem>()

/** Pulling the screen down loads it again. */
export function onPullToRefresh(load: () => Promise<unknown>) {
  refresh.value = load
  onUnmounted(() => {
    if (refresh.value === load) refresh.value = undefined
  })
}

type Live<T> = T | (() => T)
/** A button of the bar below the screen. What follows the screen's state is given as a function. */
interface FixedButton {
  show: Live<boolean>
  text: Live<string>
  filled?: Live<boolean>
  outline?: Live<boolean>
  /** It deletes. */
  danger?: boolean
  /** Changes the look only: `action` runs all the same, and says what is missing. */
  disabled?: Live<boolean>
  action: (event: MouseEvent) => unknown
}
export const fixedButtons = shallowRef<FixedButton[]>([])

/** Large buttons that stay below the screen while it scrolls. They go with the screen. */
export function fixedButtonsInit(buttons: FixedButton[]) {
  fixedButtons.value = buttons
  onUnmounted(() => {
    if (fixedButtons.value === buttons) fixedButtons.value = []
  })
}

/** Resolves when what was just drawn stands on the display, and its fade has begun: the next work holds up neither. */
export const painted = () =>
  new Promise<void>((seen) => requestAnimationFrame(() => requestAnimationFrame(() => setTimeout(seen))))
