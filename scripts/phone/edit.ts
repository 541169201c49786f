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

/** Inserts lines between two comments with `name`. Replaces the lines of an earlier run where they are. */
export function insertBlock(text: string, place: string | RegExp, comment: Comment, name: string, block: string) {
  const indent = /^\n*( *)/.exec(block)![1]!
  const [begin, end] = [comment(`npm run phone: ${name}`), comment(`end of ${name}`)]
  const lines = `${begin}${block.trimEnd()}\n${indent}${end}`
  const start = text.indexOf(begin)
  if (start < 0) return insert(text, place, `\n${indent}${lines}`)
  const stop = text.indexOf(end, start)
  if (stop < 0) throw new Error(`Add "${end}" again, after the lines that follow "${begin}".`)
  return text.slice(0, start) + lines + text.slice(stop + end.length)
}
