import { onScopeDispose, watch, type WatchSource } from 'vue'

/** Screen readers read the text of this element aloud, even if the focus is elsewhere. */
let place: HTMLElement | undefined
function makePlace() {
  const element = document.createElement('div')
  element.setAttribute('role', 'status')
  element.className = 'for-readers'
  return document.body.appendChild(element)
}

/**
 * Makes screen readers read a result that changes elsewhere on the screen:
 * `announceAfter(() => cover.value, () => priceText.value)`. It waits until the first value has not changed for a second,
 * because a slider moves through many values, and a response takes a moment.
 */
export function announceAfter(changed: WatchSource, text: () => string) {
  place ??= makePlace() // created before there is a text, because many screen readers ignore the first one
  const write = (words: string) => void (place!.textContent = words)
  let pending: ReturnType<typeof setTimeout> | undefined
  watch(changed, () => {
    clearTimeout(pending)
    pending = setTimeout(() => write(text()), 1000)
  })
  onScopeDispose(() => {
    clearTimeout(pending)
    write('')
  })
}
