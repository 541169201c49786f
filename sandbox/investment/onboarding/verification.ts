import { isoTime } from '../../days.ts'
import { refuse, type Routes } from '../../routes.ts'
import { now, sendCode, useCodes } from '../../world.ts'
import { finish, onboardingOf, openOnboarding } from './record.ts'

/** The client confirms e-mail and phone with codes, and for a further account only the phone. */
export const verification: Routes = {
  'A POST /api/v1/onboarding/{id_hash}/verification/send': {
    takes: '',
    answer(call) {
      const { onboarding, person = refuse(404, 'Registrácia sa nenašla.') } = openOnboarding(call)
      if (onboarding.primary) sendCode(call.world, person, 'onboarding', 'email')
      sendCode(call.world, person, 'onboarding', 'sms')
      return { data: onboardingOf(call, onboarding, person) }
    },
  },
  /** Without codes, the client does this later. */
  'A POST /api/v1/onboarding/{id_hash}/verification': {
    mayTake: 'verification_code_email verification_code_sms',
    answer(call) {
      const { world, body } = call
      const { onboarding, person = refuse(404, 'Registrácia sa nenašla.') } = openOnboarding(call)
      const { verification_code_email: email, verification_code_sms: sms } = body
      if (sms !== undefined) {
        useCodes(world, person, 'onboarding', { email, sms })
        onboarding.verified_at = isoTime(now(world)).slice(0, 19).replace('T', ' ')
        person.verifications.has_phone_verified = true
        if (onboarding.primary) person.verifications.has_email_verified = true
      }
      finish(onboarding, 'verification')
      return { data: onboardingOf(call, onboarding, person) }
    },
  },
}
