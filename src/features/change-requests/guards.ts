import type { Guard } from '../../core/screen'

/** The screens that ask for codes, each with the form that it confirms. */
const forms = {
  VerifyPersonalDataChange: 'PersonalDataChange',
  InvestmentChangeVerify: 'InvestmentPlanChange',
  PeppBeneficiariesChangeVerify: 'PeppBeneficiariesChange',
} as const
export type ConfirmationScreen = keyof typeof forms

/** Only a change that was sent can be confirmed. Otherwise the client sees the form. */
export const ChangeGuard: Guard = async ({ name, query }) => {
  const { sentChange } = await import('./sent-change')
  if (sentChange.value?.screen === name) return true
  const { accountNumber, requestInvestmentPlanChange, onlyQuestionnaireChange } = query
  const form = onlyQuestionnaireChange ? 'QuestionnaireChange' : forms[name as ConfirmationScreen]
  return { name: form, query: { accountNumber, requestInvestmentPlanChange } }
}
