import { randomBytes } from 'node:crypto'
import { refuse, type Routes } from '../../routes.ts'
import { welcomeOf } from './invitation.ts'
import { onboardingOf } from './record.ts'

/** Starts, continues or cancels an onboarding. */
export const start: Routes = {
  'G POST /api/v1/onboarding': {
    takes: 'registration',
    answer(call) {
      const { world, person, body } = call
      const id_hash = `ob-${randomBytes(8).toString('hex')}`
      const opened = { id_hash, primary: !person?.accounts.length, welcome: welcomeOf(call, body.registration?.url) }
      if (person) person.onboarding = opened
      else world.guests.push(opened)
      return { data: onboardingOf(call, opened, person) }
    },
  },
  'A GET /api/v1/onboarding/pending': (call) => ({
    data: call.person.onboarding && onboardingOf(call, call.person.onboarding, call.person),
  }),
  'A DELETE /api/v1/onboarding/pending': ({ person }) => {
    person.onboarding = null
  },
  'A POST /api/v1/onboarding/pending/reset': {
    takes: '',
    answer({ person }) {
      if (!person.onboarding?.primary) refuse(404, 'Registrácia sa nenašla.')
      const { id_hash, primary } = person.onboarding
      person.onboarding = { id_hash, primary }
    },
  },
}
