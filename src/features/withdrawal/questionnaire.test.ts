import { expect, test } from 'vitest'
import { callRequestScreen, nextScreen, type OrderAnswers, readAnswers } from './questionnaire'

const to = (isToBank: boolean, marketDevelopment: string, investmentGoalAchieved: string): OrderAnswers => ({
  isToBank,
  marketDevelopment,
  investmentGoalAchieved,
})

test.each<[answers: (number | '')[], asksForTarget: boolean, read: OrderAnswers | undefined]>([
  [[0, 0, 0], true, to(false, 'yes', 'yes')],
  [[1, 1, 1], true, to(true, 'no', 'no')],
  [['', 1, 1], false, to(true, 'no', 'no')],
  [['', 1, 1], true, undefined],
  [[1, '', 0], true, undefined],
  [[1, 0, ''], true, undefined],
  [[1, 2, 0], true, to(true, 'call', 'yes')],
])('the answers %j, target asked: %s', (answers, asksForTarget, read) => {
  const [withdrawTarget, investmentDevelopment, investmentGoalsAchieved] = answers as (number | '')[]
  const given = {
    withdrawTarget: withdrawTarget!,
    investmentDevelopment: investmentDevelopment!,
    investmentGoalsAchieved: investmentGoalsAchieved!,
  }
  expect(readAnswers(given, asksForTarget)).toEqual(read)
})

test('a client who wants advice can order a call, but only in Slovak', () => {
  const answers = to(true, 'call', 'yes')
  expect(nextScreen(answers, 'sk')).toBe(callRequestScreen)
  expect(nextScreen(answers, 'en')).toEqual({ name: 'Withdraw' })
})
