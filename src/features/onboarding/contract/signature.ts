import { straightQuotes } from '../../../core/texts'

/**
 * Some keyboards type an accent without a letter in place of an apostrophe. Phones write only the first word with a capital
 * letter.
 */
const plain = (name: string) => straightQuotes(name.trim()).replace(/[ʼ´`]/g, "'").toLowerCase()

/**
 * True if the client has typed this name, with capital or small letters. The screen shows several spaces as one. The name is
 * empty until it has loaded.
 */
export const isSignature = (typed: string, name: string) =>
  name !== '' && plain(typed) === plain(name).replace(/\s+/g, ' ')
