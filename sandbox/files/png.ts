import { deflateSync } from 'node:zlib'

export type Colour = [red: number, green: number, blue: number]

const crcTable = Array.from({ length: 256 }, (_, n) => {
  for (let bit = 0; bit < 8; bit++) n = n & 1 ? 0xedb88320 ^ (n >>> 1) : n >>> 1
  return n
})
const crc = (data: Buffer) => ~data.reduce((sum, byte) => crcTable[(sum ^ byte) & 255]! ^ (sum >>> 8), ~0)

function chunk(type: string, data: Buffer) {
  const body = Buffer.concat([Buffer.from(type), data])
  const framed = Buffer.alloc(body.length + 8)
  framed.writeUInt32BE(data.length)
  body.copy(framed, 4)
  framed.writeInt32BE(crc(body), body.length + 4)
  return framed
}

/** `colourAt` returns an index in the palette. */
export function png(width: number, height: number, palette: Colour[], colourAt: (x: number, y: number) => number) {
  const rows = Buffer.alloc((width + 1) * height) // each row starts with the number of its filter, 0
  for (let y = 0; y < height; y++) for (let x = 0; x < width; x++) rows[y * (width + 1) + x + 1] = colourAt(x, y)
  const header = Buffer.from([0, 0, 0, 0, 0, 0, 0, 0, 8, 3, 0, 0, 0]) // 8 bits for each pixel, with a palette
  header.writeUInt32BE(width, 0)
  header.writeUInt32BE(height, 4)
  return Buffer.concat([
    Buffer.from([0x89, 0x50, 0x4e, 0x47, 0x0d, 0x0a, 0x1a, 0x0a]),
    chunk('IHDR', header),
    chunk('PLTE', Buffer.from(palette.flat())),
    chunk('IDAT', deflateSync(rows)),
    chunk('IEND', Buffer.alloc(0)),
  ])
}
