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
    if (button && isAround) giveFocus(button, { focusVisible: false })
  }
  window.addEventListener('click', focusTapped, true)
}
