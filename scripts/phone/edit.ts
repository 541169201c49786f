import { readFileSync, writeFileSync } from 'node:fs'

/** Changes a generated file. `change` can be run again on its own result. */
export function edit(file: string, change: (text: string) => string) {
  try {
    writeFileSync(file, change(readFileSync(file, 'utf8')))
  } catch (failure) {
    throw new Error(`${file}: ${(failure as Error).message}`, { cause: failure })
  }
}

/** Inserts `addition` behind the first `place`. */
export function insert(text: string, place: string, addition: string) {
  if (!text.includes(place)) throw new Error(`"${place.trim()}" was not found. Has the template of the shell changed?`)
  return text.replace(place, () => place + addition)
}

type Comment = (words: string) => string
export const inXml: Comment = (words) => `<!-- ${words} -->`
export const inSwift: Comment = (words) => `// ${words}`

/** The same for a block of lines. One of that name from an earlier run is replaced. */
export function insertBlock(text: string, place: string, comment: Comment, name: string, block: string) {
  const indent = /^\n*( *)/.exec(block)![1]!
  const [begin, end] = [`npm run phone: ${name}`, `end of ${name}`].map((words) => indent + comment(words))
  const [before, rest] = text.split(`\n${begin}`)
  const without = rest === undefined ? text : before + rest.slice(rest.indexOf(end!) + end!.length)
  return insert(without, place, `\n${begin}${block.trimEnd()}\n${end}`)
}
