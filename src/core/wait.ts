export const wait = (milliseconds: number) => new Promise<void>((end) => setTimeout(end, milliseconds))

/** Resolves with undefined if `task` takes longer than `limit`, so that the client does not wait longer for it. */
export const inTime = <T>(task: Promise<T>, limit = 5000) => Promise.race([task, wait(limit)])
