import { expect, test } from 'vitest'
import { shareOf, strategiesOf } from './strategies'

const plan = { investmentType: 'realty', investmentHorizon: 7, symbol: '€', ratio: 60, ratioLimit: 10 }
const zloty = { ...plan, investmentType: 'zloty_portfolio' }

test.each([
  ['the chosen share', plan, 60],
  ['not above the limit', { ...plan, ratio: 80, ratioLimit: 5 }, 50],
  ['not above the limit after a change', { ...plan, ratio: 80, ratioLimit: 5, newStrategyRationLimit: 7 }, 70],
  ['the first strategy that fits', { ...zloty, ratio: 80, ratioLimit: 8 }, 60],
  ['not above the limit after new answers', { ...zloty, ratio: 100, newStrategyRationLimit: 3 }, 20],
  ['a strategy that was chosen', { ...zloty, ratio: 20 }, 20],
  ['a share without a matching strategy', { ...zloty, ratio: 10, ratioLimit: 1 }, 10],
])('the share of stocks: %s', (_, data, share) => expect(shareOf(data)).toBe(share))

test('the available strategies depend on the limit, the horizon and the score', () => {
  const names = (data: typeof plan) => strategiesOf(data).map(({ name }) => name)
  expect(names({ ...zloty, ratioLimit: 8 })).toEqual(['Vyvážený', 'Konzervatívny'])
  expect(names({ ...zloty, investmentHorizon: 12 })).toEqual(['Dynamický', 'Vyvážený', 'Konzervatívny'])
  const pepp = { ...plan, investmentType: 'pepp', peppEvaluationScore: 0 }
  expect(strategiesOf(pepp).map(({ disabled }) => disabled)).toEqual([true, false])
  expect(strategiesOf(pepp, true).map(({ disabled }) => disabled)).toEqual([false, false])
})
