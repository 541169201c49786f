let era = 0

/** Makes every call void that is still on its way: somebody signed out, or looks at another person's accounts now. */
export const voidOlderCalls = () => void era++

/**
 * Wraps a load so that only the reply to its newest call is applied. A call that was overtaken resolves with nothing,
 * also when it failed.
 */
export function onlyLatest<A extends unknown[], R>(load: (...args: A) => Promise<R>) {
  let newest = 0
  return async (...args: A): Promise<R | undefined> => {
    const mine = ++newest
    const eraOfCall = era
    const overtaken = () => mine !== newest || eraOfCall !== era
    try {
      const reply = await load(...args)
      return overtaken() ? undefined : reply
    } catch (failure) {
      if (overtaken()) return undefined
      throw failure
    }
  }
}
