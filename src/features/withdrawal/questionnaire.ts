import type { To } from '../../core/screen'
import type { Language } from '../../core/texts'

/** Positions of the chosen options; the empty text until there is an answer. */
export interface Answers {
  /** Asked only of those who have another investment account. */
  withdrawTarget: number | ''
  investmentDevelopment: number | ''
  investmentGoalsAchieved: number | ''
}

/** Experts call back in Slovak only. */
export const callBack: To = { name: 'CallContact', query: { isWithdrawal: 'true' } }

/** Where the answers lead; nowhere while one is missing. */
export function nextScreen(answers: Answers, asksForTarget: boolean, language: Language): To | undefined {
  const { withdrawTarget, investmentDevelopment, investmentGoalsAchieved } = answers
  if (investmentDevelopment === '' || investmentGoalsAchieved === '' || (asksForTarget && withdrawTarget === '')) return
  const marketDevelopment = ['yes', 'no', 'call'][investmentDevelopment]
  if (marketDevelopment === 'call' && language === 'sk') return callBack
  return {
    name: 'Withdraw',
    query: {
      withdrawTarget: withdrawTarget === 0 ? 'portfolio_account' : 'bank_account',
      marketDevelopment,
      investmentGoalAchieved: ['yes', 'no'][investmentGoalsAchieved],
    },
  }
}
