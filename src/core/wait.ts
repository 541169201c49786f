export const wait = (milliseconds: number) => new Promise<void>((end) => setTimeout(end, milliseconds))

/** Resolves with undefined after five seconds. For a check after an error, so that the client sees the error in time. */
export const inTime = <T>(check: Promise<T>) => Promise.race([check, wait(5000)])
