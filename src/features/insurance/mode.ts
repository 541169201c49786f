import type { LocationQuery } from 'vue-router'
import type { Place, ScreenName } from '../../core/screen'
import type { InsuranceInfo } from './records'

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

/**
 * The screen that opens instead of this one. The steps of a purchase open only before the signature, the overview and
 * changes only after it.
 */
export function screenInstead(
  { name, query }: Pick<Place, 'name' | 'query'>,
  insurance?: InsuranceInfo,
): ScreenName | undefined {
  const isSigned = Boolean(insurance?.signed_at)
  if (name === 'InsuranceOverview') return isSigned ? undefined : 'InsuranceOnboarding'
  const isWrong = name !== 'InsurancePayment' && isSigned === (modeOf(query) === 'purchase')
  return isWrong ? 'InsuranceOverview' : undefined
}
