import { expect, test } from 'vitest'
import { filled } from './coach'

test.each([
  ['620 spent of 500', -120, 500, 100],
  ['125 spent of 500', 375, 500, 25],
  ['nothing spent', 500, 500, 0],
  ['no budget', 0, 0, 0],
  ['a refund', 520, 500, 0],
])('%s', (_, cashValue, totalValue, percent) => {
  expect(filled({ heading: 'Celkový rozpočet', icon: '', cashValue, totalValue })).toBe(percent)
})
