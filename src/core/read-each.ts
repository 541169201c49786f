import { logFailure } from './log'

/** Converts the records of a list one by one. A record that can't be read is logged and left out; the others stay. */
export const readEach = <Raw, Item>(records: Raw[], read: (record: Raw) => Item) =>
  records.flatMap((record): Item[] => {
    try {
      return [read(record)]
    } catch (failure) {
      logFailure(failure)
      return []
    }
  })
