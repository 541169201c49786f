import { readFile } from 'node:fs/promises'
import { getRequestListener } from '@hono/node-server'
import { build, type Connect, type Plugin } from 'vite'
import { backEnds } from './server.ts'

async function buildPhone() {
  // one classic script: it runs before every module of the app
  const lib = { entry: 'sandbox/phone/phone.ts', formats: ['iife' as const], name: 'simulatedPhone' }
  const built = await build({ configFile: false, logLevel: 'error', build: { write: false, lib } })
  return (built as { output: { code: string }[] }[])[0]!.output[0]!.code
}
const withPhone = (html: string) => html.replace('<head>', '<head><script src="/_sandbox/phone.js"></script>')
const answer = getRequestListener(backEnds.fetch)
const serve =
  (phone: () => Promise<string>): Connect.NextHandleFunction =>
  async (request, response, next) => {
    const path = request.url!.split('?')[0]!
    if (path === '/_sandbox/phone.js') response.setHeader('Content-Type', 'text/javascript').end(await phone())
    else if (/^\/(investment|finance|_sandbox)\//.test(path)) await answer(request, response)
    else next()
  }
export const sandbox = (): Plugin => ({
  name: 'sandbox',
  config: () => ({ server: { cors: false }, preview: { cors: false } }), // the back ends answer preflights themselves
  transformIndexHtml: { order: 'pre', handler: (html, { server }) => (server ? withPhone(html) : html) },
  configureServer: (server) => void server.middlewares.use(serve(buildPhone)),
  configurePreviewServer(server) {
    // the production build, with the phone put in while it is served
    const phone = buildPhone()
    server.middlewares.use(serve(() => phone)).use(async (request, response, next) => {
      if (!/^\/(index\.html)?(\?|$)/.test(request.url!)) return next()
      response.setHeader('Content-Type', 'text/html').end(withPhone(await readFile('dist/index.html', 'utf8')))
    })
  },
})
