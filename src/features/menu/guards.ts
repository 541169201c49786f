import type { NavigationGuard } from 'vue-router'

/** What slid in from the right leaves that way again. */
export const MenuAnimation: NavigationGuard = (to, from) => {
  if (from.meta.transition === 'slide-left') to.meta.transition = 'slide-right'
}
