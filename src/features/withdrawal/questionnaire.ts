import type { To } from '../../core/screen'
import type { Language } from '../../core/languages'

/** The index of the chosen option, or an empty text before the client has answered. */
export interface Answers {
  /** Asked only if the client has another investment account. */
  withdrawTarget: number | ''
  investmentDevelopment: number | ''
  investmentGoalsAchieved: number | ''
}

/** The answers that the order needs. */
export interface OrderAnswers {
  isToBank: boolean
  marketDevelopment: string
  investmentGoalAchieved: string
}

/** Undefined if an answer is missing. */
export function readAnswers(answers: Answers, asksForTarget: boolean): OrderAnswers | undefined {
  const { withdrawTarget, investmentDevelopment, investmentGoalsAchieved } = answers
  if (investmentDevelopment === '' || investmentGoalsAchieved === '' || (asksForTarget && withdrawTarget === '')) return
  return {
    isToBank: withdrawTarget !== 0,
    marketDevelopment: ['yes', 'no', 'call'][investmentDevelopment]!,
    investmentGoalAchieved: ['yes', 'no'][investmentGoalsAchieved]!,
  }
}

export const callRequestScreen: To = { name: 'CallContact', query: { isWithdrawal: 'true' } }

/** Experts call clients only in Slovak. */
export const nextScreen = ({ marketDevelopment }: OrderAnswers, language: Language): To =>
  marketDevelopment === 'call' && language === 'sk' ? callRequestScreen : { name: 'Withdraw' }
