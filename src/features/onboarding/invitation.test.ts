import { expect, test } from 'vitest'
import { formatToTemplate } from './invitation'

test.each([
  ['[b]Zuzana[/b] a [i]Peter[/i] vás pozývajú', '<b>Zuzana</b> a <b>Peter</b> vás pozývajú'],
  ['[b]Zuzana[/i] vás pozýva', '[b]Zuzana[/i] vás pozýva'],
  ['[b]<img src=x onerror=alert(1)>[/b] & spol.', '<b>&lt;img src=x onerror=alert(1)&gt;</b> &amp; spol.'],
])('%s', (text, markup) => {
  expect(formatToTemplate(text)).toBe(markup)
})
