import { isCancelled, isUnanswered } from './http'
import { inTime } from './wait'

/**
 * Sends a change. After an error, `isDone` asks the server whether the change is made all the same: the response may be
 * lost, or the phone may have sent the request twice by itself, and the server refused the second one. Resolves with
 * undefined if the change is made but there is no response.
 */
export async function sendChange<T>(send: () => Promise<T>, isDone: () => Promise<boolean>) {
  try {
    return await send()
  } catch (failure) {
    if (isCancelled(failure)) throw failure
    const check = isDone().catch(() => false)
    const limit = isUnanswered(failure) ? 5000 : 2000 // a wrong code must be reported soon
    if (!(await inTime(check, limit))) throw failure
    return undefined
  }
}

/**
 * For a change that adds an entry to a list. Call it before the change. Resolves with the `isDone` for `sendChange`, which
 * checks whether the list has a new id. If the list takes too long, the change does not wait for it.
 */
export async function watchForNew(findIds: () => Promise<number[]>) {
  const load = () => inTime(findIds().catch(() => undefined))
  const before = await load()
  return async () => Boolean(before && (await load())?.some((id) => !before.includes(id)))
}

/**
 * For a change that the server only shows as a state, such as "a change waits". Call it before the first attempt.
 * Resolves with the `isDone` for `sendChange`. It returns true only if the state was not there before, and is there now.
 */
export async function watchForState(isThere: () => Promise<boolean>) {
  const wasThere = await inTime(
    isThere().catch((failure) => {
      if (isCancelled(failure)) throw failure
      return undefined
    }),
    2000,
  )
  return async () => wasThere === false && isThere()
}
