import { useRouter } from 'vue-router'
import type { Guard } from '../../core/screen'
import { opensOnce } from '../../core/way-back'

/** If the client has not sent new answers, only the plan can be changed. A push may have opened the address. */
export const AnswersGuard: Guard = async (to) => {
  const { accountNumber, requestInvestmentPlanChange } = to.query
  if (!requestInvestmentPlanChange) return true
  const mayOpen = opensOnce(useRouter(), to)
  const { sentAnswers } = await import('./sent-answers')
  const answers = sentAnswers.value
  return (answers?.accountNumber === accountNumber && mayOpen(answers)) || { name: to.name, query: { accountNumber } }
}
