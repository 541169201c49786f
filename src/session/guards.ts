import type { NavigationGuard, RouteLocationNormalized, RouteLocationRaw } from 'vue-router'
import { useUserStore } from './user'

/** Keeps screens for those who are signed in and have unlocked the app. */
export const AuthGuard = ((to, from) => {
  const user = useUserStore()
  const isOpenToGuests = ['Notifications', 'NotificationsSettings'].includes(String(to.name))
  if (!user.isAuthed && isOpenToGuests) return true
  if (!user.JWT) return { name: from.path === '/' ? 'Content' : 'Login' }
  if (user.authedViaPinOrBio) return true
  if (!user.userPin) return { name: 'Login' } // nothing typed on the PIN screen could unlock
  user.saveLastVisitedRoute(to)
  return { name: 'Pin' }
}) satisfies NavigationGuard

export const isGuarded = ({ matched }: Pick<RouteLocationNormalized, 'matched'>) =>
  matched.some(({ beforeEnter }) => [beforeEnter].flat().includes(AuthGuard))

/** Where the PIN screen leads. */
export function behindPin({ query }: Pick<RouteLocationNormalized, 'query'>): RouteLocationRaw {
  const { name, params, query: itsQuery } = useUserStore().lastVisitedRoute ?? { name: 'Content' }
  return query.navTo ? String(query.navTo) : { name: name!, params, query: itsQuery }
}
