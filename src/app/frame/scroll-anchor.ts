import { isLongListOpen } from '../../ui/lists/near'

const isInFlow = (element: Element) => !['sticky', 'fixed', 'absolute'].includes(getComputedStyle(element).position)

/** Returns the first element that begins below `edge`, or the smallest one around `edge`. */
function firstVisible(parent: Element, edge: number): Element | undefined {
  for (const child of parent.children) {
    const { top, bottom, height } = child.getBoundingClientRect()
    if (height && bottom > edge && isInFlow(child)) return top >= edge ? child : (firstVisible(child, edge) ?? child)
  }
}

/**
 * Keeps the visible rows of a long list in place when something above them becomes higher or lower. WebKit is the only
 * browser that does not do this itself. `page` is the content of `area`, which scrolls.
 */
export function anchorScroll(area: HTMLElement, page: HTMLElement) {
  if (CSS.supports('overflow-anchor', 'auto')) return
  let touched = 0
  const isScrolling = () => performance.now() - touched < 300
  const touch = () => (touched = performance.now())

  let anchor: Element | undefined
  let place = 0
  const placeOf = (element: Element) => element.getBoundingClientRect().top + area.scrollTop
  function keepPlace() {
    // Other screens scroll smoothly to a wrong field, which a correction would stop.
    if (!isLongListOpen()) return void (anchor = undefined)
    if (!page.offsetHeight) return // the PIN covers the page
    const isAtEnd = area.scrollTop + area.clientHeight >= area.scrollHeight - 1 // the browser has moved the page itself
    const moved = anchor?.isConnected && area.scrollTop && !isAtEnd ? placeOf(anchor) - place : 0
    // Writing the scroll position stops a movement of the page, even if the value stays the same.
    if (Math.abs(moved) >= 1 && !isScrolling()) area.scrollTop += moved
    anchor = firstVisible(page, area.getBoundingClientRect().top)
    place = anchor ? placeOf(anchor) : 0
  }
  new ResizeObserver(keepPlace).observe(page)
  area.addEventListener('touchmove', touch, { passive: true })
  area.addEventListener('scroll', () => {
    if (isScrolling()) touch() // the page also moves after the finger has left the screen
    keepPlace()
  })
}
