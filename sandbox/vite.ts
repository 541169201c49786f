import { readFile } from 'node:fs/promises'
import { getRequestListener } from '@hono/node-server'
import { build, type Connect, type Plugin } from 'vite'
import { servers } from './server.ts'

/** Returns a script without imports, and its styles. */
async function bundle(entry: string) {
  const lib = { entry, formats: ['iife' as const], name: 'sandbox' }
  const built = await build({ configFile: false, logLevel: 'error', build: { write: false, lib } })
  const [script, styles] = (built as any)[0].output
  return { script: script.code as string, styles: styles?.source as string }
}
/** The script of the phone must run before the app's modules. */
const buildPhone = async () => (await bundle('sandbox/phone/phone.ts')).script
async function panel() {
  const { script, styles } = await bundle('sandbox/panel/panel.ts')
  const page = await readFile('sandbox/panel/index.html', 'utf8')
  return page
    .replace('</head>', () => `<style>${styles}</style></head>`)
    .replace('</body>', () => `<script>${script}</script>`)
}
export const withPhone = (html: string) => html.replace('<head>', '<head><script src="/_sandbox/phone.js"></script>')
const answer = getRequestListener(servers.fetch)
const serve =
  (phone: () => Promise<string>): Connect.NextHandleFunction =>
  (request, response, next) => {
    const path = request.url!.split('?')[0]!
    const send = (type: string, text: Promise<string>) =>
      text.then((text) => response.setHeader('Content-Type', `${type}; charset=utf-8`).end(text), next)
    if (path === '/_sandbox/phone.js') void send('text/javascript', phone())
    else if (/^\/_sandbox\/?$/.test(path)) void send('text/html', panel())
    else if (/^\/(investment|finance|_sandbox)\//.test(path)) void answer(request, response)
    else next()
  }
const firstSteps = (address: string) => `
  The app:      ${address}
  The sandbox:  ${address}_sandbox/

  In the sandbox, tap a person to get their phone, with the PIN 1234.
  Or sign in yourself: zuzana@example.test, password Investujem1, SMS code 1234.
`
/** Adds the mock servers, the simulated phone and the page `/_sandbox/` to the app's own server. */
export const sandbox = (): Plugin => ({
  name: 'sandbox',
  config: () => ({ server: { cors: false }, preview: { cors: false } }), // the servers handle CORS themselves
  transformIndexHtml: { order: 'pre', handler: (html, { server }) => (server ? withPhone(html) : html) },
  configureServer(server) {
    server.middlewares.use(serve(buildPhone))
    server.printUrls = () => server.config.logger.info(firstSteps(server.resolvedUrls!.local[0]!))
  },
  configurePreviewServer(server) {
    // adds the phone to the production build, without changing its files
    const phone = buildPhone()
    server.middlewares.use(serve(() => phone)).use(async (request, response, next) => {
      if (!/^\/(index\.html)?(\?|$)/.test(request.url!)) return next()
      const page = await readFile('dist/index.html', 'utf8').catch(() => '') // missing while a build is running
      if (!page) return next()
      response.setHeader('Content-Type', 'text/html').end(withPhone(page))
    })
  },
})
