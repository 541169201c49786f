const bytesPerSecond = 32_000 // 16,000 samples of 16 bits
const headerLength = 44

// one wave of 200 Hz has 80 samples
const wave = Buffer.alloc(160)
for (let i = 0; i < 80; i++) wave.writeInt16LE(Math.round(Math.sin((i / 40) * Math.PI) * 600), i * 2)

/** Returns a part of a quiet tone. Generates it while sending, since an hour has 115 MB. */
export function tone(seconds: number, from = 0, to = Infinity) {
  const length = headerLength + seconds * bytesPerSecond
  const end = Math.min(to, length - 1)
  let next = from
  const sound = new ReadableStream<Uint8Array>({
    pull(player) {
      if (next > end) return player.close()
      const piece = Buffer.alloc(Math.min(end + 1 - next, 100_000))
      for (let i = 0; i < piece.length; i++) piece[i] = wave[(next + i - headerLength + wave.length) % wave.length]!
      if (next < headerLength) header(length).copy(piece, 0, next)
      next += piece.length
      player.enqueue(piece)
    },
  })
  return { sound, end, length }
}

function header(length: number) {
  const data = Buffer.alloc(headerLength)
  data.write('RIFF')
  data.writeUInt32LE(length - 8, 4)
  data.write('WAVEfmt ', 8)
  data.writeUInt32LE(16, 16)
  data.writeUInt16LE(1, 20) // uncompressed
  data.writeUInt16LE(1, 22) // one channel
  data.writeUInt32LE(16_000, 24)
  data.writeUInt32LE(bytesPerSecond, 28)
  data.writeUInt16LE(2, 32)
  data.writeUInt16LE(16, 34)
  data.write('data', 36)
  data.writeUInt32LE(length - headerLength, 40)
  return data
}
