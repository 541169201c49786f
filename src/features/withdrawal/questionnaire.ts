import type { To } from '../../core/screen'
import type { Language } from '../../core/texts'

/** The index of the chosen option, or an empty text before the client has answered. */
export interface Answers {
  /** Asked only if the client has another investment account. */
  withdrawTarget: number | ''
  investmentDevelopment: number | ''
  investmentGoalsAchieved: number | ''
}

/** Experts call clients only in Slovak. */
export const callRequestScreen: To = { name: 'CallContact', query: { isWithdrawal: 'true' } }

/** The next screen. Undefined if an answer is missing. */
export function nextScreen(answers: Answers, asksForTarget: boolean, language: Language): To | undefined {
  const { withdrawTarget, investmentDevelopment, investmentGoalsAchieved } = answers
  if (investmentDevelopment === '' || investmentGoalsAchieved === '' || (asksForTarget && withdrawTarget === '')) return
  const marketDevelopment = ['yes', 'no', 'call'][investmentDevelopment]
  if (marketDevelopment === 'call' && language === 'sk') return callRequestScreen
  return {
    name: 'Withdraw',
    query: {
      withdrawTarget: withdrawTarget === 0 ? 'portfolio_account' : 'bank_account',
      marketDevelopment,
      investmentGoalAchieved: ['yes', 'no'][investmentGoalsAchieved],
    },
  }
}
