import type { Language } from '../core/languages'
import type { HostConnection } from './records'

/** Lets features react to session events without being imported here. */
export function hook<Args extends unknown[] = []>() {
  const steps: ((...args: Args) => unknown)[] = []
  const register = (step: (typeof steps)[number]) => void steps.push(step)
  /** If one step fails, the others still run. */
  const run = (...args: Args) => Promise.all(steps.map(async (step) => step(...args)))
  return Object.assign(register, { run })
}

/** A client signs in on a phone that had another client's session or data, which have just been deleted. */
export const onTakeover = hook()
/** The app is about to change its language. */
export const onLanguageChange = hook<[to: Language]>()
/** The app now shows the accounts of a host, or the client's own accounts again. */
export const onViewChange = hook<[host: HostConnection | null]>()
