import { readFileSync, writeFileSync } from 'node:fs'

/** Changes a generated file. `change` must also work on its own result, since `npm run phone` is run many times. */
export function edit(file: string, change: (text: string) => string) {
  try {
    writeFileSync(file, change(readFileSync(file, 'utf8')))
  } catch (failure) {
    throw new Error(`${file}: ${(failure as Error).message}`, { cause: failure })
  }
}

/** Inserts `addition` after the first `place`. */
export function insert(text: string, place: string, addition: string) {
  if (!text.includes(place)) throw new Error(`"${place.trim()}" was not found. Has the template of the shell changed?`)
  return text.replace(place, () => place + addition)
}

type Comment = (text: string) => string
export const inXml: Comment = (text) => `<!-- ${text} -->`
export const inSwift: Comment = (text) => `// ${text}`

/** Inserts lines between two comments with `name`. Replaces those of an earlier run. */
export function insertBlock(text: string, place: string, comment: Comment, name: string, block: string) {
  const indent = /^\n*( *)/.exec(block)![1]!
  const [begin, end] = [`npm run phone: ${name}`, `end of ${name}`].map((text) => indent + comment(text))
  const [before, rest] = text.split(`\n${begin}`)
  const withoutBlock = rest === undefined ? text : before + rest.slice(rest.indexOf(end!) + end!.length)
  return insert(withoutBlock, place, `\n${begin}${block.trimEnd()}\n${end}`)
}
