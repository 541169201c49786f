/*
 * Serves the widget page: the development server only rewrites its address, while the preview
 * server builds it in memory.
 */
import { build, type Connect, type Plugin } from 'vite'
import { withPhone } from '../vite.ts'

const page = 'sandbox/widgets/index.html'
const types: Record<string, string> = { html: 'text/html', js: 'text/javascript', css: 'text/css' }

/** Builds the page and its scripts in memory. */
async function buildPage() {
  const built = await build({
    base: '/_widgets/',
    logLevel: 'error',
    build: { write: false, rolldownOptions: { input: page } },
  })
  const { output } = built as { output: { fileName: string; code?: string; source?: string | Uint8Array }[] }
  // Scripts have `code`; styles and pages have `source`.
  const files = new Map(output.map((file) => [file.fileName, file.code ?? file.source]))
  return files.set(page, withPhone(String(files.get(page))))
}

/** Serves the widget page at /_widgets/. The end-to-end tests get a production build of it. */
export const widgets = (): Plugin => ({
  name: 'widgets',
  configureServer(server) {
    server.middlewares.use((request, _, next) => {
      // `/_widgets/?a=1` becomes `/sandbox/widgets/index.html?a=1`. The lookahead keeps the query,
      // and addresses of other files stay unchanged.
      request.url = request.url!.replace(/^\/_widgets\/(?=\?|$)/, `/${page}`)
      next()
    })
  },
  configurePreviewServer(server) {
    let files: ReturnType<typeof buildPage>
    const serve: Connect.NextHandleFunction = async (request, response, next) => {
      // The prefix `/_widgets` is already removed here, so `/assets/a.js` gives `assets/a.js`, and
      // `/` gives the page.
      const path = request.url!.split('?')[0]!.slice(1) || page
      // Keeps the promise, so the first request starts the build and all later ones share it.
      const file = (await (files ??= buildPage())).get(path)
      if (!file) return next()
      response.setHeader('Content-Type', types[path.split('.').pop()!] ?? 'application/octet-stream').end(file)
    }
    server.middlewares.use('/_widgets', serve)
  },
})
