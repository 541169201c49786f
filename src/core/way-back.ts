import type { Router } from 'vue-router'
import type { ScreenName, To } from './screen'

/** The address that one step back leads to; none on the app's first screen. */
export const previousPath = () => (history.state?.back ?? null) as string | null

/** True before the router has let one in: the browser went there by itself, back or forward. */
export const browserIsAt = (router: Router, { fullPath }: { fullPath: string }) =>
  router.options.history.location === fullPath

/** For a guard that leads elsewhere: the way back may change, but grows only by a step forward. */
export const instead = (router: Router, to: { fullPath: string }, target: { name: ScreenName }) =>
  browserIsAt(router, to) ? { ...target, replace: true } : target

/** Ends a screen: one step back when that leads there, else the target takes its place. */
export const returnTo = (router: Router, target: To) =>
  previousPath() === router.resolve(target).fullPath ? router.back() : router.replace(target)

let first = 0

/** Makes the open screen the first one: what was seen before can't be gone back to. */
export function forgetWayBack(router: Router) {
  first = history.state.position
  router.options.history.replace(router.currentRoute.value.fullPath, { back: null })
}

/** The browser's own back button knows nothing of that. */
export const holdWayBack = (router: Router) => router.beforeEach(() => history.state.position >= first)
