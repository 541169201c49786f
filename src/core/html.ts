import purify, { type Config } from 'dompurify'
import { escapeHtml } from './escape-html'
import { settings } from './settings'
import { t, type TextKey } from './texts'

const links = /^(https?|tel|mailto):/i

const structure = 'p br hr div span h1 h2 h3 h4 h5 h6 ul ol li blockquote table thead tbody tr th td figure figcaption'
const tags = `${structure} b strong i em u s sub sup pre code a img`.split(' ')
const attributes = 'href target src alt title width height colspan rowspan start'.split(' ')

/** The tags and attributes that each kind of text may contain. */
const allowed = {
  /** The app's own texts. */
  text: { ALLOWED_TAGS: ['b', 'strong', 'a'], ALLOWED_ATTR: ['href', 'target', 'class'] },
  /** Pushes: on Android any other app can fake one. */
  push: { ALLOWED_TAGS: tags, ALLOWED_ATTR: attributes },
  /** Articles and podcasts. */
  article: { ALLOWED_TAGS: [...tags, 'iframe'], ALLOWED_ATTR: [...attributes, 'allowfullscreen', 'sandbox'] },
} satisfies Record<string, Config>

purify.addHook('uponSanitizeAttribute', (_, attribute) => {
  if (attribute.attrName === 'class') attribute.keepAttr = attribute.attrValue === 'highlight-rules'
})

const videoPages = settings.videoHosts.split(' ').map((host) => `https://${host}/`)

// The only frames are videos. The policy in index.html also stops a frame that redirects to another page.
purify.addHook('uponSanitizeElement', (node, { tagName }) => {
  if (tagName !== 'iframe') return
  const frame = node as Element
  const address = frame.getAttribute('src') ?? ''
  if (!videoPages.some((page) => address.startsWith(page))) frame.remove()
  frame.setAttribute('sandbox', 'allow-scripts allow-same-origin allow-popups allow-presentation')
})

// A link to the app's own host would open any of its screens. The sandbox serves the firm's web site from the same
// host.
purify.addHook('afterSanitizeAttributes', (node) => {
  if (!node.matches('a')) return
  const { hostname, href } = node
  const site = new URL(`${settings.webBaseUrl}/`, location.href).href
  if (hostname === location.hostname && !href.startsWith(site)) node.removeAttribute('href')
})

// Wide tables and code scroll, and the keyboard needs a tab stop for that. Add it here and don't change the HTML
// later: older browsers don't escape tags in an `alt`, so a script in it could run.
purify.addHook('afterSanitizeAttributes', (node) => {
  if (node.matches('table, pre')) node.setAttribute('tabindex', '0')
})

/** These attributes contain no addresses, so the rule for links does not apply to them. */
const plain = ['target', 'width', 'height', 'colspan', 'rowspan', 'start', 'allowfullscreen', 'sandbox']

/** Makes HTML safe to show. Removes tags that are not allowed but keeps their text. Removes scripts completely. */
export const cleanHtml = (html: string, kind: keyof typeof allowed) =>
  purify.sanitize(html, { ...allowed[kind], ALLOWED_URI_REGEXP: links, ADD_URI_SAFE_ATTR: plain })

/** HTML for `v-html`: keeps the catalog's bold words and links. Everything else, also in `values`, is plain text. */
export const tMarkup = (key: TextKey, values: (string | number)[] = []) =>
  cleanHtml(t(key, values.map(String).map(escapeHtml)), 'text')
