import { expect, test } from 'vitest'
import type { Language } from '../../core/texts'
import { nextScreen } from './questionnaire'

const to = (withdrawTarget: string, marketDevelopment: string, investmentGoalAchieved: string) => ({
  name: 'Withdraw',
  query: { withdrawTarget, marketDevelopment, investmentGoalAchieved },
})
const callRequestScreen = { name: 'CallContact', query: { isWithdrawal: 'true' } }

test.each<[answers: (number | '')[], asksForTarget: boolean, Language, next: object | undefined]>([
  [[0, 0, 0], true, 'sk', to('portfolio_account', 'yes', 'yes')],
  [[1, 1, 1], true, 'sk', to('bank_account', 'no', 'no')],
  [['', 1, 1], false, 'sk', to('bank_account', 'no', 'no')],
  [['', 1, 1], true, 'sk', undefined],
  [[1, '', 0], true, 'sk', undefined],
  [[1, 0, ''], true, 'sk', undefined],
  [[1, 2, 0], true, 'sk', callRequestScreen],
  [[1, 2, 0], true, 'en', to('bank_account', 'call', 'yes')],
])('the next screen for %j, target asked: %s, in %s', (answers, asksForTarget, language, next) => {
  const [withdrawTarget, investmentDevelopment, investmentGoalsAchieved] = answers as (number | '')[]
  const given = {
    withdrawTarget: withdrawTarget!,
    investmentDevelopment: investmentDevelopment!,
    investmentGoalsAchieved: investmentGoalsAchieved!,
  }
  expect(nextScreen(given, asksForTarget, language)).toEqual(next)
})
