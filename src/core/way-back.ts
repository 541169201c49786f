import type { Router } from 'vue-router'
import type { To } from './screen'

/** The address that one step back leads to; none on the app's first screen. */
export const previousPath = () => (history.state?.back ?? null) as string | null

/**
 * True for who has come back to this screen from one below that address, and for nobody who opens it anew. A reload keeps
 * it true, though the lists that were loaded are gone.
 */
export const hasComeBackFrom = (path: string) => String(history.state?.forward ?? '').startsWith(path)

/** True before the router has let one in: the browser went there by itself, back or forward. */
export const browserIsAt = (router: Router, { fullPath }: { fullPath: string }) =>
  router.options.history.location === fullPath

/** Ends a screen: one step back when that leads there, else the target takes its place. */
export const returnTo = (router: Router, target: To) =>
  previousPath() === router.resolve(target).fullPath ? router.back() : router.replace(target)

let first = 0
/** Set until a step back has arrived. */
let onTheWay: ReturnType<typeof setTimeout> | undefined

/**
 * Ends a way of so many screens and resolves on the one before them: in a browser going back takes a moment. Whoever was
 * led into the middle of it has nothing before it, and gets `otherwise`.
 */
export async function stepsBack(router: Router, steps: number, otherwise: To) {
  if (history.state.position - first < steps) return void (await router.replace(otherwise))
  router.go(-steps)
  if (!onTheWay) return // the client has left the screen
  await new Promise<void>((arrived) => {
    const stop = router.afterEach(() => {
      stop()
      arrived()
    })
  })
}

/** Makes the open screen the first one: what was seen before can't be gone back to. */
export function forgetWayBack(router: Router) {
  first = history.state.position
  router.options.history.replace(router.currentRoute.value.fullPath, { back: null })
}

/** Until a way back has arrived, a further step is a second tap on what began it. */
function goOnceAtATime(router: Router) {
  const { history } = router.options
  const go = history.go.bind(history)
  function arrived() {
    clearTimeout(onTheWay)
    onTheWay = undefined
  }
  history.go = (steps, isTold = true) => {
    if (!isTold) return go(steps, false) // the router takes back what a guard has refused
    if (onTheWay) return
    onTheWay = setTimeout(arrived, 1000) // nobody hears of a step that leads nowhere
    go(steps)
  }
  router.afterEach(arrived)
}

export function guardWayBack(router: Router) {
  goOnceAtATime(router)
  if (!previousPath()) first = history.state?.position ?? 0 // a browser counts the pages that it showed before the app
  const replaced = new WeakSet<object>()
  router.beforeEach(({ name, params, query, redirectedFrom }) => {
    if (history.state.position < first) return false // the browser's own back button knows nothing of that
    // A guard leads elsewhere than one has gone back to: that screen takes the other's place, or the way would grow.
    if (!redirectedFrom || !browserIsAt(router, redirectedFrom) || replaced.has(redirectedFrom)) return true
    replaced.add(redirectedFrom)
    return { name, params, query, replace: true }
  })
  // After a step back a guard may lead to the screen before that one, which would then be there twice.
  let last = 0
  router.afterEach(({ path, redirectedFrom }, _, failure) => {
    const { position } = history.state
    if (!failure && redirectedFrom && position < last && previousPath()?.split('?')[0] === path) history.back()
    last = position
  })
}
