import { giveFocus } from '../ui/focus'

/**
 * An iPhone gives a tapped button no focus, other phones do. With it, the focus can return to the button when a sheet
 * closes or when something that was sent is refused.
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
