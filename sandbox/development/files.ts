import { dayOf, dotted } from '../days.ts'
import { chat } from '../files/chat.ts'
import { pdf } from '../files/pdf.ts'
import { picture } from '../files/picture.ts'
import { tone } from '../files/wav.ts'
import { Content, type Routes } from '../routes.ts'
import { now } from '../world.ts'
import { page } from './page.ts'

/** Pictures, sound, the firm's web site, and scripts of external services. */
export const files: Routes = {
  'GET /files/{name}.png': ({ params }) =>
    new Content('image/png', picture(params.name!), { 'Cache-Control': 'max-age=86400' }),
  /** "podcast-31-1104.wav" is 1104 seconds long. */
  'GET /files/{name}-{seconds}.wav': ({ params, headers }) => {
    const [, from, to] = /^bytes=(\d+)-(\d*)$/.exec(headers.range ?? '') ?? []
    const { sound, end, length } = tone(Number(params.seconds), Number(from ?? 0), Number(to || Infinity))
    const range = { 'Accept-Ranges': 'bytes', 'Content-Range': `bytes ${from ?? 0}-${end}/${length}` }
    return new Content('audio/wav', sound, { ...range, 'Content-Length': `${end + 1 - Number(from ?? 0)}` }, 206)
  },
  'GET /web/{language}/{path...}': ({ world, params }) => {
    const { language, path } = params as { language: string; path: string }
    if (path.endsWith('.pdf')) return new Content('application/pdf', pdf([path, dotted(dayOf(now(world)))]))
    return page(language, path)
  },
  'GET /chat.js': () => new Content('text/javascript; charset=utf-8', `(${chat})()`),
  /** Sends nothing, so that tests can read the list. */
  'GET /log.js': () => new Content('text/javascript', 'window._LTracker ??= []'),
}
