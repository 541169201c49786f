import { readFileSync, writeFileSync } from 'node:fs'

/** Changes a generated file. `change` must also work on its own result, since `npm run phone` is run many times. */
export function edit(file: string, change: (text: string) => string) {
  try {
    writeFileSync(file, change(readFileSync(file, 'utf8')))
  } catch (failure) {
    if ((failure as NodeJS.ErrnoException).code) throw failure
    throw new Error(`${file}: ${(failure as Error).message}`, { cause: failure })
  }
}

/** Inserts `addition` after the first `place`. */
export function insert(text: string, place: string | RegExp, addition: string) {
  if (text.replace(place, '') === text)
    throw new Error(`"${place}" was not found. Has the template of the shell changed?`)
  return text.replace(place, (found) => found + addition)
}

type Comment = (text: string) => string
export const inXml: Comment = (text) => `<!-- ${text} -->`
export const inSwift: Comment = (text) => `// ${text}`

/** Returns the two comments around a block, and the lines of the block with these comments. */
function commented(comment: Comment, name: string, block: string) {
  const indent = /^\n*( *)/.exec(block)![1]!
  const [begin, end] = [comment(`npm run phone: ${name}`), comment(`end of ${name}`)]
  return { indent, begin, end, lines: `${begin}${block.trimEnd()}\n${indent}${end}` }
}

/** Inserts lines between two comments with `name`. Replaces the lines of an earlier run where they are. */
export function insertBlock(text: string, place: string | RegExp, comment: Comment, name: string, block: string) {
  const { indent, begin, end, lines } = commented(comment, name, block)
  const start = text.indexOf(begin)
  if (start < 0) return insert(text, place, `\n${indent}${lines}`)
  const stop = text.indexOf(end, start)
  if (stop < 0) throw new Error(`Add "${end}" again, after the lines that follow "${begin}".`)
  return text.slice(0, start) + lines + text.slice(stop + end.length)
}

/**
 * The same for Swift code, but keeps lines that were changed by hand: a class that inherits from another one may need
 * "override" before a function. `former` is what the last run has written.
 */
export function insertSwift(text: string, place: string | RegExp, name: string, block: string, former = block) {
  const { begin } = commented(inSwift, name, block)
  if (!text.includes(begin) || text.includes(commented(inSwift, name, former).lines))
    return insertBlock(text, place, inSwift, name, block)
  console.info(`The lines after "${begin}" were changed by hand. They stay as they are.`)
  return text
}

/** Replaces the entries that the last run has written (`former`), and keeps those that were added by hand. */
export function mergeLists(old: unknown, added: unknown[], former: unknown = []) {
  const known = [former, added].flat()
  return [...(Array.isArray(old) ? old : []).filter((entry) => !known.includes(entry)), ...added]
}
