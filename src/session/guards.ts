import type { Place, ScreenName, To } from '../core/screen'
import { useUserStore } from './user'

/** True when something must come before this screen: the PIN, its choice or a sign-in. */
export function isLocked({ meta }: Pick<Place, 'meta'>) {
  const { isAuthed, authedViaPinOrBio, needsPin } = useUserStore()
  if (meta.opensTo === 'everyone') return false
  return isAuthed ? !authedViaPinOrBio : needsPin || meta.opensTo !== 'guests'
}

/** Where one must go first to see a locked screen. */
export function wayIn(locked: Place, from: Place): { name: ScreenName; query?: Record<string, string> } {
  const user = useUserStore()
  if (!user.JWT) return { name: from.path === '/' ? 'Content' : 'Login' }
  if (!user.userPin && !user.authedViaPinOrBio) return { name: 'Login' } // nothing typed on the PIN screen could unlock
  user.saveLastVisitedRoute(locked)
  return user.userPin ? { name: 'Pin' } : { name: 'PinCreation', query: { redirectAfterPinSet: locked.name } }
}

/** Where the PIN screen leads. */
export function behindPin({ query }: Pick<Place, 'query'>): To {
  const { name, params, query: itsQuery } = useUserStore().lastVisitedRoute ?? { name: 'Content' }
  return query.navTo ? String(query.navTo) : { name, params, query: itsQuery }
}
