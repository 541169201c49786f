// @vitest-environment jsdom
import { afterEach, expect, test } from 'vitest'
import { tMarkup } from './html'
import { overlayTexts, setLanguage, t, tn, tServer } from './texts'

afterEach(async () => {
  overlayTexts({})
  await setLanguage('sk')
})

test('a text comes from the server, otherwise from the chosen language, otherwise from Slovak; an unknown key is shown unchanged', async () => {
  await setLanguage('en')
  overlayTexts({ Opakovať: { en: 'Once more' }, 'Iba na serveri': { sk: 'Zo servera' } })
  expect(t('Opakovať')).toBe('Once more')
  expect(tServer('Iba na serveri')).toBe('Zo servera')
  expect(tServer('toString')).toBe('toString')
  await setLanguage('sk')
  expect(t('Opakovať')).toBe('Opakovať')
})

test('a text has the form that its number needs', async () => {
  const years = () => [1, 3, 5, 1.5].map((count) => tn('cardinal_years', count))
  expect(years()).toEqual(['1 rok', '3 roky', '5 rokov', '1.5 roka'])
  await setLanguage('en')
  expect(years()).toEqual(['1 year', '3 years', '5 years', '1.5 years'])
})

test('bold words and safe links of the catalog stay, and values are shown as plain text', () => {
  overlayTexts({
    Obsah: {
      sk: `<b class='highlight-rules'>{0}</b> <a href='javascript:alert(1)'>x</a><a href='https://kelvo.test' target='_blank'>y</a> 5 < 6&nbsp;€<img src=x onerror=alert(1)>`,
    },
  })
  expect(tMarkup('Obsah', ['<b onclick="x">Eva</b> & co'])).toBe(
    '<b class="highlight-rules">&lt;b onclick="x"&gt;Eva&lt;/b&gt; &amp; co</b> <a>x</a><a href="https://kelvo.test" target="_blank">y</a> 5 &lt; 6&nbsp;€',
  )
})
