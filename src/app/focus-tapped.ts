import { giveFocus } from '../ui/focus'

/**
 * Gives a tapped button the focus, which an iPhone does not do itself. So the focus can return to the button when a
 * sheet closes or a request fails.
 */
export function focusTappedButtons() {
  const focusTapped = ({ target }: MouseEvent) => {
    const button = (target as Element).closest<HTMLElement>('button, a, input, ion-button')
    const focused = document.activeElement
    const isAround = focused !== button && focused?.contains(button)
    if (button && isAround) giveFocus(button)
  }
  window.addEventListener('click', focusTapped, true)
}

/** Lets the style show the focus only to users of a keyboard: the app also moves it after a tap. */
export function showFocusToKeyboards() {
  const { classList } = document.documentElement
  const pressed = ({ key }: KeyboardEvent) => /^(Tab|Arrow)/.test(key) && classList.add('by-keyboard')
  window.addEventListener('keydown', pressed, true)
  window.addEventListener('pointerdown', () => classList.remove('by-keyboard'), true)
  window.addEventListener('touchstart', () => {}, { passive: true }) // otherwise an iPhone ignores `:active`
}
