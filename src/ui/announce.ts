import { onScopeDispose, watch, type WatchSource } from 'vue'

/** Screen readers read the text of this element aloud, wherever the focus is. */
let place: HTMLElement | undefined
function makePlace() {
  const element = document.createElement('div')
  element.setAttribute('role', 'status')
  element.className = 'for-readers'
  return document.body.appendChild(element)
}

/**
 * For a result that changes elsewhere on the screen: `announceAfter(() => cover.value, () => priceText.value)`. After a
 * change of the first value, screen readers read the text aloud. It waits for a second without a change: a slider moves
 * through many values, and a response takes a moment.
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
