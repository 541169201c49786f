import { png } from './png.ts'

// 5 by 7 points a letter, one base-32 digit a row
const letters: Record<string, string> = {
  a: 'ehhvhhh',
  b: 'uhhuhhu',
  c: 'ehggghe',
  d: 'uhhhhhu',
  e: 'vgguggv',
  f: 'vgguggg',
  g: 'ehgnhhf',
  h: 'hhhvhhh',
  i: 'e44444e',
  j: '72222ic',
  k: 'hikokih',
  l: 'ggggggv',
  m: 'hrllhhh',
  n: 'hhpljhh',
  o: 'ehhhhhe',
  p: 'uhhuggg',
  q: 'ehhhlid',
  r: 'uhhukih',
  s: 'fgge11u',
  t: 'v444444',
  u: 'hhhhhhe',
  v: 'hhhhha4',
  w: 'hhhllla',
  x: 'hha4ahh',
  y: 'hhha444',
  z: 'v1248gv',
  0: 'ehjlphe',
  1: '4c4444e',
  2: 'eh1248v',
  3: 'v2421he',
  4: '26aiv22',
  5: 'vgu11he',
  6: '68guhhe',
  7: 'v124888',
  8: 'ehhehhe',
  9: 'ehhf12c',
}
const colours = [
  [
    [0, 74, 173],
    [0, 128, 247],
  ],
  [
    [108, 92, 231],
    [183, 177, 255],
  ],
  [
    [214, 93, 14],
    [255, 170, 90],
  ],
  [
    [0, 110, 90],
    [90, 200, 150],
  ],
  [
    [150, 30, 80],
    [240, 110, 140],
  ],
] as const

/** A coloured area with the name on it: stands for photographs. */
export function picture(name: string, width = 640, height = 360) {
  const [from, to] = colours[[...name].reduce((sum, letter) => sum + letter.charCodeAt(0), 0) % colours.length]!
  const text = name
    .toLowerCase()
    .normalize('NFD')
    .replace(/[^a-z\d]+/g, ' ')
    .trim()
  const size = Math.max(1, Math.min(6, Math.floor((width - 40) / (text.length * 6))))
  const [left, top] = [(width - text.length * 6 * size) / 2, (height - 7 * size) / 2]
  const inLetter = (x: number, y: number) => {
    const [column, row] = [Math.floor((x - left) / size), Math.floor((y - top) / size)]
    const rows = letters[text[Math.floor(column / 6)] ?? '']
    return rows && row >= 0 && row < 7 && column % 6 < 5 && (parseInt(rows[row]!, 32) >> (4 - (column % 6))) & 1
  }
  return png(width, height, (x, y) => {
    if (inLetter(x, y)) return [255, 255, 255]
    const share = (x / width + y / height) / 2
    return [0, 1, 2].map((i) => Math.round(from[i]! + (to[i]! - from[i]!) * share)) as [number, number, number]
  })
}
