import type { LocationQuery } from 'vue-router'

/** The parameters in the address that set the mode. Without any of them, the mode is the purchase. */
const flags = {
  isEditingPackage: 'package',
  isEditingBeneficiaries: 'beneficiaries',
  isCancelingInsurance: 'cancellation',
  isPayingNow: 'payment',
} as const
type Flag = keyof typeof flags
export type InsuranceMode = 'purchase' | (typeof flags)[Flag]

/** A parameter counts only if its value is "true". */
export function modeOf(query: LocationQuery): InsuranceMode {
  const flag = (Object.keys(flags) as Flag[]).find((name) => query[name] === 'true')
  return flag ? flags[flag] : 'purchase'
}
