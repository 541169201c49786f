import type { LocationQuery } from 'vue-router'

/** What the client is about to do; each but the purchase has its flag in the address. */
const flags = {
  isEditingPackage: 'package',
  isEditingBeneficiaries: 'beneficiaries',
  isCancelingInsurance: 'cancellation',
  isPayingNow: 'payment',
} as const
type Flag = keyof typeof flags
export type InsuranceMode = 'purchase' | (typeof flags)[Flag]

/** A flag counts only when it reads "true". */
export function modeOf(query: LocationQuery): InsuranceMode {
  const flag = (Object.keys(flags) as Flag[]).find((name) => query[name] === 'true')
  return flag ? flags[flag] : 'purchase'
}
