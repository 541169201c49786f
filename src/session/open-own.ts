import type { Router } from 'vue-router'
import { type Place, screenKey, type To } from '../core/screen'
import { useUserStore } from './user'

/** Opens the screen of a push or a link with the client's own accounts, also if a host's accounts are shown now. */
export async function openOwn(router: Router, to: To) {
  const user = useUserStore()
  if (user.impersonatedUserInfo) {
    user.nullImpersonatedUser()
    // A screen that is already open would keep the host's accounts.
    const isOpen = screenKey(router.resolve(to) as Place) === screenKey(router.currentRoute.value)
    // A failure means that the user has left the PIN screen: don't ask again.
    if (isOpen && (await router.replace({ name: 'AccountsDashboard' }))) return
  }
  await router.push(to)
}
