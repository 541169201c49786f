import { straightQuotes } from '../../../core/texts'

/** Some keyboards type an accent without a letter in place of an apostrophe. */
const straight = (name: string) => straightQuotes(name.trim()).replace(/[ʼ´`]/g, "'")

/**
 * True if the client has typed this name as it is shown. The screen shows several spaces as one. The name is empty until it
 * has loaded.
 */
export const isSignature = (typed: string, name: string) =>
  name !== '' && straight(typed) === straight(name).replace(/\s+/g, ' ')
