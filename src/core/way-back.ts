import type { Router } from 'vue-router'
import type { To } from './screen'

/** The address that one step back leads to; none on the app's first screen. */
export const previousPath = () => (history.state?.back ?? null) as string | null

/** True before the router has let one in: the browser went there by itself, back or forward. */
export const browserIsAt = (router: Router, { fullPath }: { fullPath: string }) =>
  router.options.history.location === fullPath

/** Ends a screen: one step back when that leads there, else the target takes its place. */
export const returnTo = (router: Router, target: To) =>
  previousPath() === router.resolve(target).fullPath ? router.back() : router.replace(target)

let first = 0

/**
 * Ends a way of so many screens and resolves on the one before them: in a browser going back takes a moment. Whoever was
 * led into the middle of it has nothing before it, and gets `otherwise`.
 */
export async function stepsBack(router: Router, steps: number, otherwise: To) {
  if (history.state.position - first < steps) return void (await router.replace(otherwise))
  await new Promise<void>((arrived) => {
    const stop = router.afterEach(() => {
      stop()
      arrived()
    })
    router.go(-steps)
  })
}

/** Makes the open screen the first one: what was seen before can't be gone back to. */
export function forgetWayBack(router: Router) {
  first = history.state.position
  router.options.history.replace(router.currentRoute.value.fullPath, { back: null })
}

/** Going back takes a moment, and whoever taps twice meanwhile means one way back. */
function goOnceAtATime({ options, afterEach }: Router) {
  const { go } = options.history
  let busyUntil = 0
  options.history.go = (steps, isTold = true) => {
    if (isTold && performance.now() < busyUntil) return
    if (isTold) busyUntil = performance.now() + 1000 // nobody arrives who was at the first page
    go(steps, isTold)
  }
  afterEach(() => void (busyUntil = 0))
}

export function guardWayBack(router: Router) {
  if (!previousPath()) first = history.state?.position ?? 0 // a browser counts the pages that it showed before the app
  goOnceAtATime(router)
  const replaced = new WeakSet<object>()
  router.beforeEach(({ name, params, query, redirectedFrom }) => {
    if (history.state.position < first) return false // the browser's own back button knows nothing of that
    // A guard leads elsewhere than one has gone back to: that screen takes the other's place, or the way would grow.
    if (!redirectedFrom || !browserIsAt(router, redirectedFrom) || replaced.has(redirectedFrom)) return true
    replaced.add(redirectedFrom)
    return { name, params, query, replace: true }
  })
}
