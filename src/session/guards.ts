import type { NavigationGuard, RouteLocationNormalized, RouteLocationRaw } from 'vue-router'
import { useUserStore } from './user'

function isOpen({ name }: Pick<RouteLocationNormalized, 'name'>) {
  const { isAuthed, JWT, authedViaPinOrBio } = useUserStore()
  const isOpenToGuests = !isAuthed && ['Notifications', 'NotificationsSettings'].includes(String(name))
  return isOpenToGuests || Boolean(JWT && authedViaPinOrBio)
}

/** Keeps screens for those who are signed in and have unlocked the app. */
export const AuthGuard = ((to, from) => isOpen(to) || wayIn(to, from)) satisfies NavigationGuard

export const isLocked = (screen: Pick<RouteLocationNormalized, 'name' | 'matched'>) =>
  !isOpen(screen) && screen.matched.some(({ beforeEnter }) => [beforeEnter].flat().includes(AuthGuard))

/** Where one must go first to see a locked screen. */
export function wayIn(locked: RouteLocationNormalized, from: RouteLocationNormalized) {
  const user = useUserStore()
  if (!user.JWT) return { name: from.path === '/' ? 'Content' : 'Login' }
  if (!user.userPin) return { name: 'Login' } // nothing typed on the PIN screen could unlock
  user.saveLastVisitedRoute(locked)
  return { name: 'Pin' }
}

/** Where the PIN screen leads. */
export function behindPin({ query }: Pick<RouteLocationNormalized, 'query'>): RouteLocationRaw {
  const { name, params, query: itsQuery } = useUserStore().lastVisitedRoute ?? { name: 'Content' }
  return query.navTo ? String(query.navTo) : { name: name!, params, query: itsQuery }
}
