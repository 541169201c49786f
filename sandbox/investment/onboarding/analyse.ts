import type { Routes } from '../../routes.ts'
import { openOnboarding, onboardingOf } from './record.ts'
import { limitByYield, proposal } from './proposal.ts'

const former = { onetime_amount: undefined, monthly_amount: undefined, target_amount: undefined, user_age: undefined }

/** The first step: the answers come in, a plan goes out. New answers take the place of all former ones. */
export const analyse: Routes = {
  'G POST /api/v1/onboarding/{id_hash}/analyse': {
    takes:
      'currency_code onetime_amount monthly_amount years_planned target_amount user_age json ' +
      'investment_reason analytic_questionnaire',
    answer(call) {
      const { onboarding, person } = openOnboarding(call)
      const { json, analytic_questionnaire, ...told } = call.body
      const answers = { ...analytic_questionnaire, ...json }
      const investment_reason = told.investment_reason ?? answers.investment_reason
      const plan = proposal(investment_reason, answers, told.years_planned, told.user_age)
      Object.assign(onboarding, former, told, plan, {
        step_finished: 'analyse',
        investment_reason,
        answers: {
          ...answers,
          strategy_ratio_limit: plan.strategy_ratio,
          strategy_ratio_limit_without_horizont: limitByYield(answers),
        },
      })
      return { data: onboardingOf(call, onboarding, person) }
    },
  },
}
