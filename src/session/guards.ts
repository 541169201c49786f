import type { Guard, Place, ScreenName, To } from '../core/screen'
import { useUserStore } from './user'

function isOpen({ meta }: Pick<Place, 'meta'>) {
  const { isAuthed, JWT, authedViaPinOrBio } = useUserStore()
  return (!isAuthed && meta.openToGuests) || Boolean(JWT && authedViaPinOrBio)
}

/** Keeps screens for those who are signed in and have unlocked the app. */
export const AuthGuard: Guard<true | { name: ScreenName }> = (to, from) => isOpen(to) || wayIn(to, from)

export const isLocked = (screen: Pick<Place, 'meta' | 'matched'>) =>
  !isOpen(screen) && screen.matched.some(({ beforeEnter }) => [beforeEnter].flat().some((guard) => guard === AuthGuard))

/** Where one must go first to see a locked screen. */
export function wayIn(locked: Place, from: Place): { name: ScreenName } {
  const user = useUserStore()
  if (!user.JWT) return { name: from.path === '/' ? 'Content' : 'Login' }
  if (!user.userPin) return { name: 'Login' } // nothing typed on the PIN screen could unlock
  user.saveLastVisitedRoute(locked)
  return { name: 'Pin' }
}

/** Where the PIN screen leads. */
export function behindPin({ query }: Pick<Place, 'query'>): To {
  const { name, params, query: itsQuery } = useUserStore().lastVisitedRoute ?? { name: 'Content' }
  return query.navTo ? String(query.navTo) : { name, params, query: itsQuery }
}
