import type { Router } from 'vue-router'
import { useUserStore } from '../session/user'

/** Somebody else's accounts are shown only on the screens made for it; every other screen ends the view. */
export const setupAllowedImpersonatedRoutes = (router: Router) =>
  router.beforeEach((to) => {
    if (!to.meta.sharedView) useUserStore().nullImpersonatedUser()
  })
