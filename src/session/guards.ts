import type { Guard, Place, ScreenName, To } from '../core/screen'
import { useUserStore } from './user'

const openToGuests: ScreenName[] = ['Notifications', 'NotificationsSettings']

/** Keeps screens for those who are signed in and have unlocked the app. */
export const AuthGuard: Guard<true | { name: ScreenName }> = (to, from) => {
  const user = useUserStore()
  if (!user.isAuthed && openToGuests.includes(to.name)) return true
  if (!user.JWT) return { name: from.path === '/' ? 'Content' : 'Login' }
  if (user.authedViaPinOrBio) return true
  if (!user.userPin) return { name: 'Login' } // nothing typed on the PIN screen could unlock
  user.saveLastVisitedRoute(to)
  return { name: 'Pin' }
}

export const isGuarded = ({ matched }: Pick<Place, 'matched'>) =>
  matched.some(({ beforeEnter }) => [beforeEnter].flat().some((guard) => guard === AuthGuard))

/** Where the PIN screen leads. */
export function behindPin({ query }: Pick<Place, 'query'>): To {
  const { name, params, query: itsQuery } = useUserStore().lastVisitedRoute ?? { name: 'Content' }
  return query.navTo ? String(query.navTo) : { name, params, query: itsQuery }
}
