import type { Guard } from '../../core/screen'

/** If the client has not sent new answers, only the plan can be changed. A push may have opened the address. */
export const AnswersGuard: Guard = async ({ name, query: { accountNumber, requestInvestmentPlanChange } }) => {
  if (!requestInvestmentPlanChange) return true
  const { sentAnswers } = await import('./sent-answers')
  return sentAnswers.value?.accountNumber === accountNumber || { name, query: { accountNumber } }
}
