// @vitest-environment jsdom
import { expect, test } from 'vitest'
import { cleanHtml } from './html'

const video = 'https://video.example.test/embed/1'
const sandbox = 'sandbox="allow-scripts allow-same-origin allow-popups allow-presentation"'

test.each([
  ['a video', `<iframe src="${video}" width="560" allowfullscreen></iframe>`, `src="${video}" width="560"`],
  ['a frame that asks for more', `<iframe src="${video}" sandbox="allow-top-navigation"></iframe>`, sandbox],
  ['a table', '<table></table>', '<table tabindex="0">'],
  ['an unsafe address', '<p>a</p><iframe src="http://video.example.test"></iframe>', '<p>a</p>'],
  ['a script as address', '<p>a</p><iframe src="javascript:alert(1)"></iframe>', '<p>a</p>'],
  ['a page of its own', '<p>a</p><iframe srcdoc="<script>alert(1)</script>"></iframe>', '<p>a</p>'],
])('an article with %s', (_, html, shown) => {
  const clean = cleanHtml(html, 'article')
  expect(clean).toContain(shown)
  expect(clean.includes('<iframe')).toBe(html.includes(video))
  expect(clean.includes(sandbox)).toBe(html.includes(video))
})

test('a text of the app holds no frame', () => {
  expect(cleanHtml(`<b>a</b><iframe src="${video}"></iframe>`, 'text')).toBe('<b>a</b>')
})
