/*
 * Stores the result of the client's answers in the open onboarding and replies with the updated
 * record.
 */
import type { Routes } from '../../routes.ts'
import { analysed } from './proposal.ts'
import { onboardingOf, openOnboarding } from './record.ts'

/** The first step: the client sends the answers, and gets a plan. */
export const analyse: Routes = {
  'G POST /api/v1/onboarding/{id_hash}/analyse': {
    takes:
      'currency_code onetime_amount monthly_amount years_planned target_amount user_age json ' +
      'investment_reason analytic_questionnaire',
    answer(call) {
      const { onboarding, person } = openOnboarding(call)
      // Changes the held record itself, so that later steps and the reply see the result.
      Object.assign(onboarding, analysed(call.body, call.locale))
      return { data: onboardingOf(call, onboarding, person) }
    },
  },
}
