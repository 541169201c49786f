import type { Guard } from '../../core/screen'

/** What slid in from the right leaves that way again. */
export const MenuAnimation: Guard = (to, from) => {
  if (from.meta.transition === 'slide-left') to.meta.transition = 'slide-right'
}
