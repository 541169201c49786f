import type { RouteLocationNormalized, Router } from 'vue-router'
import { useUserStore } from '../session/user'

/** Somebody else's accounts are shown only on the screens made for it; every other screen ends the view. */
export function setupAllowedImpersonatedRoutes(router: Router) {
  let newest: RouteLocationNormalized
  router.beforeEach(async (to) => {
    newest = to
    if (!to.meta.sharedView) useUserStore().nullImpersonatedUser()
    // A way back or a link may name an account of whoever was viewed before.
    const number = to.params.number ?? to.query.accountNumber
    if (!number) return true
    const { useAccountsStore } = await import('../features/accounts')
    if (await useAccountsStore().holds(String(number))) return true
    return newest !== to || { name: 'AccountsDashboard' } // one may have gone elsewhere meanwhile
  })
}
