// The lock. The PIN covers the app while the open screen is locked, or while another locked screen waits to open.
import { shallowRef, watch } from 'vue'
import { type Router, START_LOCATION } from 'vue-router'
import { isReplaced } from '../core/navigation'
import type { Place, ScreenName } from '../core/screen'
import { useUserStore } from './user'

/** True if the user must unlock the app, choose a PIN or sign in to see this screen. */
export function isScreenLocked({ meta }: Pick<Place, 'meta'>) {
  const { isAuthed, authedViaPinOrBio, needsPin } = useUserStore()
  if (meta.opensTo === 'everyone') return false
  return isAuthed ? !authedViaPinOrBio : needsPin || meta.opensTo !== 'guests'
}

/** True while a client with a PIN must still type it. */
export function isAppLocked() {
  const { isAuthed, authedViaPinOrBio } = useUserStore()
  return isAuthed && !authedViaPinOrBio
}

/** The screen that must open before a locked one. Undefined if the PIN is enough. */
export function screenBefore(
  locked: Place,
  from: Place,
): { name: ScreenName; query?: Record<string, string> } | undefined {
  const user = useUserStore()
  if (user.isAuthed) return
  if (!user.JWT) return { name: from.path === '/' ? 'Content' : 'Login' }
  if (!user.authedViaPinOrBio) return { name: 'Login' } // there is no PIN to type
  user.saveLastVisitedRoute(locked)
  return { name: 'PinCreation', query: { redirectAfterPinSet: locked.name } }
}

interface PinRequest {
  /** A face or a finger is not enough. */
  mustBeTyped: boolean
  /** True if a screen that the user has chosen waits for the PIN. */
  opensScreen: boolean
  answer: (isUnlocked: boolean) => void
}
const request = shallowRef<PinRequest>()

export const isPinAsked = (open: Pick<Place, 'meta'>) =>
  useUserStore().isAuthed && (Boolean(request.value) || isScreenLocked(open))
/** True while the PIN covers an open screen. At the start of the app it covers none. */
export const isScreenCovered = (open: Pick<Place, 'meta' | 'name'>) => open.name !== 'Pin' && isPinAsked(open)
/** False after a sign-out, which closes the PIN. */
export const isScreenWaiting = () => useUserStore().isAuthed && Boolean(request.value?.opensScreen)
export const mustPinBeTyped = () => request.value?.mustBeTyped ?? false

/** Resolves with true once the app is unlocked, or with false if the user cancels or opens another screen. */
export async function askPin({ mustBeTyped = false, opensScreen = false } = {}) {
  answerPin(false) // only the latest request counts
  const isNeeded = mustBeTyped ? useUserStore().isAuthed : isAppLocked()
  if (!isNeeded) return true
  return new Promise<boolean>((answer) => (request.value = { mustBeTyped, opensScreen, answer }))
}
export function answerPin(isUnlocked: boolean) {
  request.value?.answer(isUnlocked)
  request.value = undefined
}

/** Lets a navigation to a locked screen wait for the PIN. */
export function guardLockedScreens(router: Router) {
  router.beforeEach(async (to, from) => {
    answerPin(false)
    const mustBeTyped = to.name === 'PinCreation' && Boolean(useUserStore().userPin) // the old PIN comes before a new one
    if (to.name === 'Pin' || !(mustBeTyped || isScreenLocked(to))) return true
    const first = screenBefore(to, from)
    if (first) return from.name === first.name ? { ...first, replace: true } : first
    if (from === START_LOCATION) return { name: 'Pin', query: { navTo: to.fullPath } } // nothing is open yet
    return (await askPin({ mustBeTyped, opensScreen: true })) || isReplaced(to)
  })

  // A sign-out or a sign-in may finish while a locked screen is open. If the PIN can't unlock it, leave that screen.
  const user = useUserStore()
  watch([() => user.JWT, () => user.needsPin], () => {
    const open = router.currentRoute.value
    const first = isScreenLocked(open) && screenBefore(open, START_LOCATION)
    if (first) void router.replace(first)
  })
}
