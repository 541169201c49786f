import type { AccountBeneficiaries } from '../../src/features/pension/records.ts'
import { refuse, type Routes } from '../routes.ts'
import { askForCodes, beginChange, isWaiting } from './changes.ts'
import { namedBeneficiaries } from './onboarding/pension.ts'
import { beneficiaryOf } from './onboarding/record.ts'

const none = () => refuse(404, 'Účet OIPE sa nenašiel.')

/** The beneficiaries of an existing Polish pension account. */
export const beneficiaries: Routes = {
  'A GET /api/v1/auth/settings/accounts/oipe/beneficiaries': ({ person }): AccountBeneficiaries => {
    const { oipe_beneficiaries: named = none() } = person
    return {
      beneficiaries_type: named.length ? 'custom' : 'by-law',
      beneficiaries: named.map(beneficiaryOf),
      pendingChangeRequest: isWaiting(person, 'beneficiaries') ? { state: 'confirmed' } : null,
    }
  },
  'A POST /api/v1/auth/settings/accounts/oipe/beneficiaries': {
    takes: 'beneficiaries_type beneficiaries',
    answer(call) {
      if (!call.person.oipe_beneficiaries) none()
      const to = { oipe_beneficiaries: namedBeneficiaries(call.body) }
      return askForCodes(call, beginChange(call, 'beneficiaries', to))
    },
  },
}
