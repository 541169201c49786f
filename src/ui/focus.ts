/** Focuses a control without scrolling to it. The toolkit's buttons contain the real button. */
export const giveFocus = (control?: HTMLElement | null) =>
  (control?.shadowRoot?.querySelector('button') ?? control)?.focus({ preventScroll: true })

/** What has the focus, and what gets it instead if the focused row is removed from its list. */
export function focusedNow() {
  const control = document.activeElement as HTMLElement | null
  const row = control?.closest('li')
  const neighbour = row?.nextElementSibling ?? row?.previousElementSibling
  return {
    control,
    restore: () =>
      giveFocus(control?.isConnected ? control : neighbour?.querySelector<HTMLElement>('button, a, input')),
  }
}

/**
 * Whether the focus has left an element, for `focusout`. On an iPhone a tapped button gets no focus: an element around
 * it gets it, before the click. So the focus has not left the element if it is on an element around it.
 */
export function hasFocusLeft({ currentTarget, relatedTarget }: FocusEvent, element = currentTarget as Element) {
  return relatedTarget instanceof Node && !element.contains(relatedTarget) && !relatedTarget.contains(element)
}

/**
 * Lets the arrow keys move the focus through a list without choosing anything: `@keydown="walk"`. Skips disabled
 * controls. `rowLength`: the number of controls in a row, such as 7 for the days of a month.
 */
export function walk(event: KeyboardEvent, rowLength = 1) {
  const step = { ArrowUp: -rowLength, ArrowLeft: -1, ArrowRight: 1, ArrowDown: rowLength }[event.key]
  if (!step) return
  event.preventDefault()
  const list = event.currentTarget as HTMLElement
  const controls = [...list.querySelectorAll<HTMLButtonElement | HTMLInputElement>('button, input')]
  let next = controls.indexOf(event.target as HTMLButtonElement) + step
  while (controls[next]?.disabled) next += step
  controls[next]?.focus()
}
