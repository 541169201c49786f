/**
 * A list that is kept fresh for all finance screens. Only the reply to its newest call is kept, and whoever waits for an older call
 * waits for that one.
 */
export function freshList<T>(ask: () => Promise<T>, keep: (reply: T) => void) {
  let newest: Promise<void> | undefined
  let keptAt = 0

  /** Asks anew, after a change. */
  function refresh() {
    const mine: Promise<void> = ask().then(
      (reply) => {
        if (mine !== newest) return newest
        newest = undefined
        keptAt = Date.now()
        keep(reply)
      },
      (failure) => {
        if (mine !== newest) return newest
        newest = undefined
        throw failure
      },
    )
    return (newest = mine)
  }

  return {
    refresh,
    /** Asks unless the last reply is younger than a second. */
    load: async () => newest ?? (Date.now() - keptAt < 1000 ? undefined : refresh()),
    /** Asks only when nothing has come yet. */
    ready: async () => (keptAt ? undefined : (newest ?? refresh())),
    forget() {
      newest = undefined
      keptAt = 0
    },
  }
}
