import { encode } from 'uqr'
import { png, type Colour } from './png.ts'

const side = 300

/** Returns a QR code for a payment. Its lines are IBAN, amount, currency and variable symbol. */
export function paymentCode(iban: string, amount: number, currency: string, variableSymbol: string) {
  const lines = [iban.replaceAll(' ', ''), amount, currency, variableSymbol]
  const { data, size } = encode(lines.join('\n'), { ecc: 'M', border: 0 })
  const scale = Math.floor(side / (size + 8)) // the standard requires an empty border of four modules
  const edge = Math.floor((side - size * scale) / 2)
  const dark = (x: number, y: number) => data[Math.floor((y - edge) / scale)]?.[Math.floor((x - edge) / scale)]
  const palette: Colour[] = [
    [255, 255, 255],
    [0, 0, 0],
  ]
  const code = png(side, side, palette, (x, y) => Number(dark(x, y) ?? false))
  return `data:image/png;base64,${code.toString('base64')}`
}
