import { expect, test } from 'vitest'
import { ratioLimitFor } from './limits'
import { storedPlan } from './stored'

test('a shorter plan allows fewer stocks, and never more than the answers allow', () => {
  const limits = [1, 2, 3, 4, 5, 6, 7, 9, 10, 11, 50].map((years) => ratioLimitFor(years, 10))
  expect(limits).toEqual([2, 3, 3, 4, 5, 6, 8, 8, 9, 10, 10])
  expect(ratioLimitFor(20, 5)).toBe(5)
})

const answered = { analytic_questionnaire: { strategy_ratio_limit_without_horizont: 8 }, years_planned: 15 }
const pepp = { investment_reason: 'pepp', strategy_ratio: 8, evaluation: { score: 1 } }
test.each([
  ['a new proposal', { ...answered, step_finished: 'analyse', strategy_ratio: 7 }, 70, 7],
  ['the client has chosen fewer stocks than allowed', { ...answered, step_finished: 'plan', strategy_ratio: 3 }, 30, 8],
  ['a pension product with a good score', { ...pepp, step_finished: 'analyse' }, 100, 8],
  ['a pension product that the client has already chosen', { ...pepp, step_finished: 'plan' }, 80, 8],
] as const)('the plan when the screen opens: %s', (_, onboarding, ratio, ratioLimit) => {
  expect(storedPlan(onboarding)).toMatchObject({ ratio, ratioLimit })
})
