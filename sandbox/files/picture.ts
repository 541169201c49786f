import { png, type Colour } from './png.ts'

const [width, height] = [320, 180]

// each letter has 5 by 7 pixels: one base-32 digit for each row
const alphabet = 'abcdefghijklmnopqrstuvwxyz0123456789'
const shapes = (
  'ehhvhhh uhhuhhu ehggghe uhhhhhu vgguggv vgguggg ehgnhhf hhhvhhh e44444e 72222ic hikokih ggggggv hrllhhh ' +
  'hhpljhh ehhhhhe uhhuggg ehhhlid uhhukih fgge11u v444444 hhhhhhe hhhhha4 hhhllla hha4ahh hhha444 v1248gv ' +
  'ehjlphe 4c4444e eh1248v v2421he 26aiv22 vgu11he 68guhhe v124888 ehhehhe ehhf12c'
).split(' ')

// background gradients: red, green and blue of one corner, then of the opposite one
const grounds = [
  [0, 74, 173, 0, 128, 247],
  [108, 92, 231, 183, 177, 255],
  [214, 93, 14, 255, 170, 90],
  [0, 110, 90, 90, 200, 150],
  [150, 30, 80, 240, 110, 140],
]

/** Returns a placeholder for a photo: a coloured area with its name. */
export function picture(name: string) {
  const text = name.toLowerCase().normalize('NFD').replace(/\p{M}/gu, '').replaceAll('-', ' ')
  const size = Math.max(1, Math.min(3, Math.floor((width - 20) / (text.length * 6))))
  const [left, top] = [(width - text.length * 6 * size) / 2, (height - 7 * size) / 2]
  const inLetter = (x: number, y: number) => {
    const [column, row] = [Math.floor((x - left) / size), Math.floor((y - top) / size)]
    if (row < 0 || row >= 7 || column < 0 || column % 6 === 5) return false
    const shape = shapes[alphabet.indexOf(text[Math.floor(column / 6)]!)]
    return shape && (parseInt(shape[row]!, 32) >> (4 - (column % 6))) & 1
  }

  const steps = 64
  const ground = grounds[[...name].reduce((sum, letter) => sum + letter.charCodeAt(0), 0) % grounds.length]!
  const mixed = (step: number) =>
    [0, 1, 2].map((i) => ground[i]! + ((ground[i + 3]! - ground[i]!) * step) / steps) as Colour
  const palette: Colour[] = [...Array.from({ length: steps }, (_, step) => mixed(step)), [255, 255, 255]]
  return png(width, height, palette, (x, y) =>
    inLetter(x, y) ? steps : Math.floor(((x / width + y / height) / 2) * steps),
  )
}
