import { useRouter } from 'vue-router'
import type { Guard } from '../../core/screen'
import { opensOnce } from '../../core/way-back'

/** A new plan for new answers opens only after the client has sent them. Otherwise the client sees the questionnaire. */
export const AnswersGuard: Guard = async (to) => {
  const { accountNumber, requestInvestmentPlanChange } = to.query
  if (!requestInvestmentPlanChange) return true
  const mayOpen = opensOnce(useRouter(), to)
  const { sentAnswers } = await import('./sent-answers')
  const answers = sentAnswers.value
  const isSent = answers?.accountNumber === accountNumber && mayOpen(answers)
  return isSent || { name: 'QuestionnaireChange', query: { accountNumber } }
}
