import purify, { type Config } from 'dompurify'
import { escapeHtml } from './escape-html'
import { t, type TextKey } from './texts'

const links = /^(https?|tel|mailto):/i

/** What may stay of markup: the few marks of the app's own texts, and what articles and podcasts are written with. */
const allowed = {
  text: { ALLOWED_TAGS: ['b', 'strong', 'a'], ALLOWED_ATTR: ['href', 'target', 'class'] },
  article: {
    ALLOWED_TAGS: [
      'p',
      'br',
      'hr',
      'h1',
      'h2',
      'h3',
      'h4',
      'h5',
      'h6',
      'b',
      'strong',
      'i',
      'em',
      'u',
      's',
      'sub',
      'sup',
      'span',
      'ul',
      'ol',
      'li',
      'blockquote',
      'a',
      'img',
      'figure',
      'figcaption',
      'div',
      'pre',
      'code',
      'table',
      'thead',
      'tbody',
      'tr',
      'th',
      'td',
      'iframe',
    ],
    ALLOWED_ATTR: [
      'href',
      'target',
      'src',
      'alt',
      'title',
      'width',
      'height',
      'colspan',
      'rowspan',
      'start',
      'allowfullscreen',
      'sandbox',
    ],
  },
} satisfies Record<string, Config>

purify.addHook('uponSanitizeAttribute', (_, attribute) => {
  if (attribute.attrName === 'class') attribute.keepAttr = attribute.attrValue === 'highlight-rules'
})

// Frames, as of a video, come from a safe address and can't lead the app elsewhere.
purify.addHook('uponSanitizeElement', (node, { tagName }) => {
  if (tagName !== 'iframe') return
  const frame = node as Element
  if (!/^https:/i.test(frame.getAttribute('src') ?? '')) frame.remove()
  frame.setAttribute('sandbox', 'allow-scripts allow-same-origin allow-popups allow-presentation')
})

// What is wide scrolls by itself, for a keyboard, too. It can't be told later: older engines leave a tag in an `alt` as it
// is, so that whoever changes cleaned markup may let a script out.
purify.addHook('afterSanitizeAttributes', (node) => {
  if (node.matches('table, pre')) node.setAttribute('tabindex', '0')
})

/** No addresses, so that the rule for links does not judge them. */
const plain = ['target', 'width', 'height', 'colspan', 'rowspan', 'start', 'allowfullscreen', 'sandbox']

/** Markup that may stand in the page: other tags fall away, their text stays; scripts go whole. */
export const cleanHtml = (html: string, kind: keyof typeof allowed) =>
  purify.sanitize(html, { ...allowed[kind], ALLOWED_URI_REGEXP: links, ADD_URI_SAFE_ATTR: plain })

/** Markup for `v-html`: the catalog's bold words and links; everything else, `values` included, is plain text. */
export const tMarkup = (key: TextKey, values: (string | number)[] = []) =>
  cleanHtml(t(key, values.map(String).map(escapeHtml)), 'text')
