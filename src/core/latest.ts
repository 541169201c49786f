let generation = 0

/** Ignores the responses of all running requests, after a sign-out or when another person's accounts are opened. */
export const ignoreRunningRequests = () => void generation++

/**
 * Wraps a load so that only the response to the latest request is used. Older requests resolve with undefined, even if
 * they failed.
 */
export function onlyLatest<A extends unknown[], R>(load: (...args: A) => Promise<R>) {
  let latest = 0
  return async (...args: A): Promise<R | undefined> => {
    const own = ++latest
    const ownGeneration = generation
    const isOutdated = () => own !== latest || ownGeneration !== generation
    try {
      const response = await load(...args)
      return isOutdated() ? undefined : response
    } catch (failure) {
      if (isOutdated()) return undefined
      throw failure
    }
  }
}
