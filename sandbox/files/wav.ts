const bytesPerSecond = 32_000 // 16 bits, 16,000 times a second
const headerLength = 44

// 200 Hz: 80 samples, over and over
const wave = Buffer.alloc(160)
for (let i = 0; i < 80; i++) wave.writeInt16LE(Math.round(Math.sin((i / 40) * Math.PI) * 600), i * 2)

/** Part of a quiet tone: an hour would be 115 MB, so players get it by pieces. */
export function tone(seconds: number, from = 0, to = Infinity) {
  const length = headerLength + seconds * bytesPerSecond
  const end = Math.min(to, length - 1, from + 1_000_000)
  const piece = Buffer.alloc(Math.max(0, end - from + 1))
  for (let i = 0; i < piece.length; i++) piece[i] = wave[(from + i - headerLength + wave.length) % wave.length]!
  if (from < headerLength) header(length).copy(piece, 0, from)
  return { piece, end, length }
}

function header(length: number) {
  const data = Buffer.alloc(headerLength)
  data.write('RIFF')
  data.writeUInt32LE(length - 8, 4)
  data.write('WAVEfmt ', 8)
  data.writeUInt32LE(16, 16)
  data.writeUInt16LE(1, 20) // plain samples
  data.writeUInt16LE(1, 22) // one channel
  data.writeUInt32LE(16_000, 24)
  data.writeUInt32LE(bytesPerSecond, 28)
  data.writeUInt16LE(2, 32)
  data.writeUInt16LE(16, 34)
  data.write('data', 36)
  data.writeUInt32LE(length - headerLength, 40)
  return data
}
