import type { CSSProperties } from 'vue'

/** How far the finger has moved. `half`: 1 if it touched the upper half of the deck, -1 for the lower half. */
export interface Drag {
  x: number
  y: number
  half: 1 | -1
}
export const still: Drag = { x: 0, y: 0, half: 1 }

/** The position of the last card that is drawn. It is invisible until the top card moves. */
export const LAST = 3
const spring = 'cubic-bezier(0.175, 0.885, 0.32, 1.275)'
const SMALLER = 0.05 // each card is this much smaller than the one above

/** True if the card has moved by a quarter of the deck's width or more. */
export const isThrown = ({ x }: Drag, width: number) => Math.abs(x) >= width / 4

/** The style without a touch. `place` 0 is the top card. */
export function atRest(place: number): CSSProperties {
  if (place === 0) return { marginTop: '16px', transition: `all 300ms ${spring}, z-index 0s, background 0s` }
  return {
    marginTop: `${Math.max(0, 16 - 8 * place)}px`,
    opacity: place === LAST ? 0 : 1,
    transform: `scale(${1 - SMALLER * place})`,
    transition: `all 5000ms ${spring}, z-index 0s`,
  }
}

/** The style during a touch. The top card moves with the finger and turns. The other cards grow. */
export function whileDragged(place: number, { x, half }: Drag, width: number): CSSProperties {
  const ratio = x / (width / 2)
  if (place === 0)
    return { marginTop: '16px', transform: `translateX(${x}px) rotate(${10 * ratio * half}deg)`, transition: 'none' }
  const pull = Math.min(1, Math.abs(ratio))
  return {
    opacity: place === LAST ? pull : 1,
    transform: `scale(${1 - SMALLER * (place - pull)})`,
    transition: 'none',
  }
}

const gone: CSSProperties = { opacity: 0, pointerEvents: 'none' }

/** The style of the top card when it leaves: in the direction of the swipe, or slowly to the right after a button. */
export function flight({ x, y, half }: Drag, width: number): CSSProperties {
  const away = x + (x < 0 ? -width : width) / 2
  const down = x ? y * (away / x) : 0
  const tilt = (away / (0.8 * width)) * 15 * half
  return {
    ...gone,
    zIndex: 200,
    transform: `translate(${away}px, ${down}px) rotate(${tilt}deg)`,
    transition: `all ${x ? 300 : 800}ms ease, z-index 0s`,
  }
}

/** The style of a lower card that leaves because the articles have changed. */
export const withdrawn = (place: number): CSSProperties => ({
  ...gone,
  zIndex: 50,
  transform: `translateX(100px) scale(${1 - SMALLER * place})`,
  transition: `all 500ms ${spring}, z-index 0s`,
})
