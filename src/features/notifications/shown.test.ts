// @vitest-environment jsdom
import { expect, test } from 'vitest'
import { cleanHtml } from '../../core/html'
import { setLanguage } from '../../core/texts'
import { getTopicTitle, linkify } from './shown'

const link = (url: string) => `<a href="${url}" target="_blank">${url}</a>`

test.each<[string, string, string?]>([
  [
    'a web address at the end of a sentence',
    'Viac na https://a.test/b?c=1.',
    `Viac na ${link('https://a.test/b?c=1')}.`,
  ],
  [
    'two web addresses, one in brackets',
    'http://a.test (https://b.test)',
    `${link('http://a.test')} (${link('https://b.test')})`,
  ],
  [
    'existing links and pictures do not change',
    '<a href="https://a.test">https://a.test</a> <img src="https://a.test/b.png" alt="x > https://c.test">',
    `${link('https://a.test')} <img src="https://a.test/b.png" alt="x > https://c.test">`,
  ],
  ['nothing dangerous', '<a href="javascript:alert(1)">A</a><img src="x" onerror="alert(1)"><script>alert(1)</script>'],
  ['a tag that is only text', '&lt;img src=x onerror=alert(1)&gt; https://a.test'],
])('%s', (_, body, shown) => {
  const html = cleanHtml(linkify(body), 'push')
  if (shown) expect(html.replace(/ &gt; (?=https:\/\/c)/, ' > ')).toBe(shown)
  const page = new DOMParser().parseFromString(html, 'text/html')
  expect(page.querySelector('script, [onerror], [href^="javascript"]')).toBeNull()
})

test.each([
  ['sk_coach_advises', '• Financial coach - Advice from Coach'],
  ['sk_blog', '• Content - Blogs'],
  ['sk_all', '• General'],
  ['sk_constructor', ''],
  [undefined, '• Webinar'],
])('in English, the label of topic %s', async (topic, title) => {
  await setLanguage('en')
  expect(getTopicTitle({ topic, category: 'Webinár' })).toBe(title)
})
