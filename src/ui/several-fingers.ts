/**
 * Returns listeners for the element around the keys of a keypad. If several fingers touch the screen at the same time, the
 * phone sends no clicks, so these listeners click the keys, in the order in which they were touched.
 */
export function acceptSeveralFingers() {
  /** The touched key that is not clicked yet. */
  let waiting: HTMLElement | null = null
  let areSeveral = false
  const keyOf = ({ target }: TouchEvent) => (target as Element).closest('button')
  return {
    // In Vue, this name adds a passive listener, which does not delay the tap.
    touchstartPassive(event: TouchEvent) {
      areSeveral = event.touches.length > 1
      if (areSeveral) waiting?.click()
      waiting = keyOf(event)
    },
    touchend(event: TouchEvent) {
      if (areSeveral) event.preventDefault() // otherwise a click could follow, and count twice
      if (keyOf(event) !== waiting) return
      if (areSeveral) waiting?.click()
      waiting = null
    },
    touchcancel: () => void (waiting = null),
  }
}
