import { gzipSync } from 'node:zlib'

/** In kilobytes. Code that only a tap needs is loaded at the tap, with `import()`. */
export const MAX_START_SIZE = 210

/** Opens the app. Returns the compressed size of the scripts that its first screen needs, in kilobytes. */
export async function startSize(page, address = '/') {
  const scripts = []
  page.on('request', (request) => scripts.push(request.url()))
  await Promise.all([page.waitForRequest(/behind-first-screen/), page.goto(address)])
  const first = scripts.slice(
    0,
    scripts.findIndex((url) => url.includes('behind-first-screen')),
  )
  const loads = first.filter((url) => /\/assets\/.*\.js/.test(url)).map((url) => page.request.get(url))
  const bodies = await Promise.all((await Promise.all(loads)).map((response) => response.body()))
  return bodies.reduce((sum, body) => sum + gzipSync(body).length, 0) / 1000
}
