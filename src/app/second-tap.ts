function lookAt(x: number, y: number) {
  const touched = document.elementFromPoint(x, y)
  const control = touched?.closest('a, button, label, ion-button') ?? touched
  return { control, text: control?.textContent }
}

/**
 * The second tap of an impatient thumb was meant for what the first one touched. It does nothing when that has gone from
 * there, or says something else by now: "Upraviť" must not become "Uložiť". What stays, as the keys of a keypad, can be
 * tapped as fast as one likes, and so can what stands beside it.
 */
export function ignoreSecondTaps() {
  let last = { x: 0, y: 0, time: -Infinity, ...lookAt(0, 0) }

  const remember = ({ clientX: x, clientY: y, timeStamp: time, detail }: MouseEvent) => {
    if (detail) last = { x, y, time, ...lookAt(x, y) } // keys and screen readers touch no place
  }
  const judge = (event: TouchEvent) => {
    const { clientX, clientY } = event.changedTouches[0]!
    if (event.timeStamp - last.time >= 400 || Math.hypot(clientX - last.x, clientY - last.y) > 40) return
    const { control, text } = lookAt(last.x, last.y)
    if (control === last.control && text === last.text) return
    event.preventDefault() // no click follows, and no field gets the focus
    last.time = event.timeStamp // a third tap means the same
  }
  window.addEventListener('click', remember, true) // only a tap makes one, a swipe doesn't
  window.addEventListener('touchend', judge, { capture: true, passive: false })
}
