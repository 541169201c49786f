function lookAt(x: number, y: number) {
  const touched = document.elementFromPoint(x, y)
  const control = touched?.closest('a, button, label, ion-button') ?? touched
  return { control, text: control?.textContent }
}

/**
 * Ignores the second tap of an accidental double tap if the first tap has replaced the button: a double tap on "Upraviť"
 * must not also press "Uložiť". Buttons that stay the same, such as the keys of a keypad, can be tapped quickly.
 */
export function ignoreSecondTaps() {
  let last = { x: 0, y: 0, time: -Infinity, ...lookAt(0, 0) }

  const remember = ({ clientX: x, clientY: y, timeStamp: time, detail }: MouseEvent) => {
    if (detail) last = { x, y, time, ...lookAt(x, y) } // keyboards and screen readers have no position
  }
  const check = (event: TouchEvent) => {
    const { clientX, clientY } = event.changedTouches[0]!
    if (event.timeStamp - last.time >= 400 || Math.hypot(clientX - last.x, clientY - last.y) > 40) return
    const { control, text } = lookAt(last.x, last.y)
    if (control === last.control && text === last.text) return
    event.preventDefault() // no click follows, and no field gets the focus
    last.time = event.timeStamp // so that a third tap is ignored, too
  }
  window.addEventListener('click', remember, true) // a swipe causes no click
  window.addEventListener('touchend', check, { capture: true, passive: false })
}
