import { randomBytes } from 'node:crypto'
import type { Routes } from '../../routes.ts'
import { onboardingOf } from './record.ts'

/** Begins an onboarding, goes on with it, gives it up. */
export const start: Routes = {
  'G POST /api/v1/onboarding': {
    takes: 'registration',
    answer(call) {
      const { world, person } = call
      const opened = { id_hash: `ob-${randomBytes(8).toString('hex')}`, primary: !person?.accounts.length }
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
}
