/** iPhones type curly apostrophes, and some keyboards an accent without a letter. */
const straight = (name: string) => name.trim().replace(/[‘’ʼ´`]/g, "'")

/** True if the client has typed this name as it is shown. The screen shows several spaces as one. */
export const isSignature = (typed: string, name: string) => straight(typed) === straight(name).replace(/\s+/g, ' ')
