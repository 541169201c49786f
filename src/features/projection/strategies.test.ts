import { expect, test } from 'vitest'
import { shareOf, strategiesOf } from './strategies'

const plan = { investmentType: 'realty', investmentHorizon: 7, symbol: '€', ratio: 60, ratioLimit: 10 }
const zloty = { ...plan, investmentType: 'zloty_portfolio' }

test.each([
  ['as it is', plan, 60],
  ['at most the limit', { ...plan, ratio: 80, ratioLimit: 5 }, 50],
  ['up to the limit to come', { ...plan, ratio: 80, ratioLimit: 5, newStrategyRationLimit: 7 }, 70],
  ['the first strategy that fits', { ...zloty, ratio: 80, ratioLimit: 8 }, 60],
  ['no more than new answers allow', { ...zloty, ratio: 100, newStrategyRationLimit: 3 }, 20],
  ['a strategy that was chosen', { ...zloty, ratio: 20 }, 20],
  ['one that fits no strategy', { ...zloty, ratio: 10, ratioLimit: 1 }, 10],
])('the share of stocks: %s', (_, data, share) => expect(shareOf(data)).toBe(share))

test('which strategies can be chosen', () => {
  const names = (data: typeof plan) => strategiesOf(data).map(({ name }) => name)
  expect(names({ ...zloty, ratioLimit: 8 })).toEqual(['Vyvážený', 'Konzervatívny'])
  expect(names({ ...zloty, investmentHorizon: 12 })).toEqual(['Dynamický', 'Vyvážený', 'Konzervatívny'])
  const pepp = { ...plan, investmentType: 'pepp', peppEvaluationScore: 0 }
  expect(strategiesOf(pepp).map(({ disabled }) => disabled)).toEqual([true, false])
  expect(strategiesOf(pepp, true).map(({ disabled }) => disabled)).toEqual([false, false])
})
