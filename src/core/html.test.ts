// @vitest-environment jsdom
import { expect, test } from 'vitest'
import { cleanHtml } from './html'

/**
 * The only frame address in these tests that is expected to survive. The checks below also use it
 * to tell which rows keep their frame.
 */
const video = 'https://www.youtube.com/embed/1'
const sandbox = 'sandbox="allow-scripts allow-same-origin allow-popups allow-presentation"'

// Two addresses contain the name of the video site without belonging to it: one as the start of a
// longer host name, one after the question mark. A comparison of text alone would let them
// through.
test.each([
  ['a video', `<iframe src="${video}" width="560" allowfullscreen></iframe>`, `src="${video}" width="560"`],
  ['a frame that asks for more rights', `<iframe src="${video}" sandbox="allow-top-navigation"></iframe>`, sandbox],
  ['a table', '<table></table>', '<table tabindex="0">'],
  ['an unsafe address', '<p>a</p><iframe src="http://www.youtube.com/embed/1"></iframe>', '<p>a</p>'],
  ['a frame of the app itself', `<p>a</p><iframe src="${location.origin}/"></iframe>`, '<p>a</p>'],
  ['a frame of an unknown site', '<p>a</p><iframe src="https://www.youtube.com.evil.test/"></iframe>', '<p>a</p>'],
  [
    'a frame that only names a video site',
    '<p>a</p><iframe src="https://evil.test/?https://www.youtube.com/"></iframe>',
    '<p>a</p>',
  ],
  ['a script as address', '<p>a</p><iframe src="javascript:alert(1)"></iframe>', '<p>a</p>'],
  ['a frame with its own HTML', '<p>a</p><iframe srcdoc="<script>alert(1)</script>"></iframe>', '<p>a</p>'],
])('an article with %s is safe to show', (_, html, shown) => {
  const clean = cleanHtml(html, 'article')
  expect(clean).toContain(shown)
  expect(clean.includes('<iframe')).toBe(html.includes(video))
  // A frame that is kept has exactly this `sandbox` value, even if the article asked for
  // `allow-top-navigation`.
  expect(clean.includes(sandbox)).toBe(html.includes(video))
})

// The same video stays in an article, so the kind alone decides here.
test.each(['text', 'push'] as const)('a %s has no frames, not even videos', (kind) => {
  expect(cleanHtml(`<b>a</b><iframe src="${video}"></iframe>`, kind)).toBe('<b>a</b>')
})

test('a link to the app itself loses its address, a link to the web site keeps it', () => {
  // It has the same origin as the first address below, so the origin is not enough to recognise a
  // link to the app.
  const site = `${location.origin}/_sandbox/web/sk/blog/a` // the sandbox has both on one host
  // Only `href` disappears: the element and its text stay.
  for (const address of [`${location.origin}/#/menu/settings`, 'https://localhost/', 'capacitor://localhost/'])
    expect(cleanHtml(`<a href="${address}">a</a>`, 'push')).toBe('<a>a</a>')
  expect(cleanHtml(`<a href="${site}">a</a>`, 'push')).toBe(`<a href="${site}">a</a>`)
})
