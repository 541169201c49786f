import type { Router } from 'vue-router'
import type { Place, To } from './screen'

/** The address one step back in the history. Null on the app's first screen. */
export const previousPath = () => (history.state?.back ?? null) as string | null

/** The number of the open screen in the history. A screen has the same number when the user comes back to it. */
export const placeInHistory = () => history.state?.position as number | undefined

/**
 * True if the user came back here from a screen whose address starts with `path`. Also true after a reload, when
 * the loaded lists are missing.
 */
export const hasComeBackFrom = (path: string) => String(history.state?.forward ?? '').startsWith(path)

/** In a guard: true if the browser has already gone back or forward to this address. */
export const browserIsAt = (router: Router, { fullPath }: { fullPath: string }) =>
  router.options.history.location === fullPath

const opened = new WeakSet<object>()
/**
 * For the guard of a screen that confirms a request, if the server doesn't ask which one and takes the last. Call it before
 * an `await`. The result returns true if the client has just sent the request, or goes back to the screen. A push can't
 * open the screen again, because somebody else may have sent another request.
 */
export function opensOnce(router: Router, to: Place) {
  const isReturn = browserIsAt(router, to)
  return (request: object | undefined) => {
    if (!request || (!isReturn && opened.has(request))) return false
    opened.add(request)
    return true
  }
}

/** Closes the open screen and shows `target`: goes back if it is the previous screen, otherwise opens it instead. */
export const returnTo = (router: Router, target: To) =>
  previousPath() === router.resolve(target).fullPath ? router.back() : router.replace(target)

let first = 0
/** Set while the browser is going back. */
let pendingStep: ReturnType<typeof setTimeout> | undefined

/**
 * Goes back `steps` screens and resolves when that screen is open. Opens `otherwise` if the history is shorter.
 */
export async function stepsBack(router: Router, steps: number, otherwise: To) {
  if (history.state.position - first < steps) return void (await router.replace(otherwise))
  await (router.go(-steps) as void | Promise<void>) // the router of a locked screen waits for the PIN
  if (!pendingStep) return // the client has left the screen
  await new Promise<void>((resolve) => {
    const stop = router.afterEach(() => {
      stop()
      resolve()
    })
  })
}

/** Makes the open screen the first one: the user cannot go back any further. */
export function startHistoryHere(router: Router) {
  first = history.state.position
  router.options.history.replace(router.currentRoute.value.fullPath, { back: null })
}

/**
 * Ends a flow: shows `target` as the first screen, so that the user cannot go back to the finished steps. Resolves with
 * false if another screen is open instead, for example because the user has tapped a push.
 */
export async function finishAt(router: Router, target: To) {
  await router.replace(target)
  const isOpen = router.currentRoute.value.name === router.resolve(target).name
  if (isOpen) startHistoryHere(router)
  return isOpen
}

/** Ignores another step back until the current one is finished, because it comes from an accidental double tap. */
function goOnceAtATime(router: Router) {
  const { history } = router.options
  const go = history.go.bind(history)
  function stepDone() {
    clearTimeout(pendingStep)
    pendingStep = undefined
  }
  history.go = (steps, triggersListeners = true) => {
    if (!triggersListeners) return go(steps, false) // the router undoes a step that a guard has refused
    if (pendingStep) return
    pendingStep = setTimeout(stepDone, 1000) // if the history is too short, no event follows
    go(steps)
  }
  router.afterEach(stepDone)
}

/** Makes going back safe: once at a time, not past the first screen, and never to the same screen twice. */
export function guardWayBack(router: Router) {
  goOnceAtATime(router)
  if (!previousPath()) first = history.state?.position ?? 0 // a browser also counts the pages before the app
  const replaced = new WeakSet<object>()
  router.beforeEach(({ name, params, query, redirectedFrom }) => {
    if (history.state.position < first) return false // only the browser's own back button goes there
    // After a step back, a guard has redirected to another screen. Replace the entry, or the history would grow.
    if (!redirectedFrom || !browserIsAt(router, redirectedFrom) || replaced.has(redirectedFrom)) return true
    replaced.add(redirectedFrom)
    return { name, params, query, replace: true }
  })
  // After a step back or a reload, a guard may redirect to the screen before, which would then be in the history twice.
  let last = Infinity // also checks the first screen, because the browser may have reloaded it
  router.afterEach(({ name, path, redirectedFrom }, _, failure) => {
    const { position } = history.state
    if (!failure && redirectedFrom && position < last && previousPath()?.split('?')[0] === path) history.back()
    if (name !== 'Pin') last = position // after a reload, a locked app first opens the PIN screen
  })
}
