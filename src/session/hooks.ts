import type { Language } from '../core/texts'
import type { HostConnection } from './records'

/** Rooms above the session say through such a function what they do when something happens to it. */
export function hook<Args extends unknown[] = []>() {
  const steps: ((...args: Args) => unknown)[] = []
  const register = (step: (typeof steps)[number]) => void steps.push(step)
  /** One step that fails keeps no other from running. */
  const run = (...args: Args) => Promise.all(steps.map(async (step) => step(...args)))
  return Object.assign(register, { run })
}

/** Somebody signs in on a phone that held another client's session or data, which have just been removed. */
export const onTakeover = hook()
/** The app is about to change its language. */
export const onLanguageChange = hook<[to: Language]>()
/** The accounts of another host are viewed now, or the client's own again. */
export const onViewChange = hook<[host: HostConnection | null]>()
