import type { Routes } from '../../routes.ts'
import { personalDataIn, sentMembers } from '../client.ts'
import { onboardingOf, openOnboarding } from './record.ts'

export const profile: Routes = {
  'A POST /api/v1/onboarding/{id_hash}/profile': {
    inOrder: sentMembers.replace('email ', ''),
    answer(call) {
      const { onboarding } = openOnboarding(call)
      const { profile } = call.person
      Object.assign(profile, personalDataIn(call.body))
      profile.identity_code ??= 'NN' // typed by hand: document and face can be checked later, from the menu
      onboarding.step_finished = 'profile'
      return { data: onboardingOf(call, onboarding, call.person) }
    },
  },
}
