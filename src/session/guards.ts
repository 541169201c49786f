import type { Guard, ScreenName } from '../core/screen'
import { useUserStore } from './user'

/** Keeps screens for those who are signed in and have unlocked the app. */
export const AuthGuard: Guard<true | { name: ScreenName }> = (to, from) => {
  const user = useUserStore()
  const isOpenToGuests = ['Notifications', 'NotificationsSettings'].includes(String(to.name))
  if (!user.isAuthed && isOpenToGuests) return true
  if (!user.JWT) return { name: from.path === '/' ? 'Content' : 'Login' }
  if (user.authedViaPinOrBio) return true
  if (!user.userPin) return { name: 'Login' } // nothing typed on the PIN screen could unlock
  user.saveLastVisitedRoute(to)
  return { name: 'Pin' }
}
