import { CURRENCY_OPTIONS, type CurrencyOption } from '../../core/formats'
import { currencyOptionOf, investmentHorizonOptions, type Product } from '../questionnaire'
import type { CounselingInfo } from './api'

/** The values that the client can change. */
export interface Plan {
  /** A one-time deposit, in addition to the current value of the account. */
  initialInvestment: number
  monthlyContribution: number
  target: number
  currency: CurrencyOption
  /** The share of stocks, from 0 to 10. */
  strategy_ratio: number
}

/** `ratioLimit`: the limit before the answers were changed. Only if the plan changes because of new answers. */
export function boundsOf({ account, changeRequestInProgress, json }: CounselingInfo, ratioLimit?: number) {
  const { onboarding, type } = account
  const { changed } = changeRequestInProgress ?? {}
  const limit = (type === 'pepp' && onboarding?.strategy_ratio) || (ratioLimit ?? json.strategy_ratio_limit)
  return {
    horizon: changed?.years_planned || onboarding?.years_planned || account.years_planned,
    longestHorizon: investmentHorizonOptions[type as Product]?.rangeMaxValue ?? 99_999,
    ratioLimit: limit,
    newLimit: changed?.analytic_questionnaire?.strategy_ratio_limit ?? limit,
  }
}

export function storedPlan({ account }: CounselingInfo, bounds: ReturnType<typeof boundsOf>): Plan {
  const { onboarding, strategy_ratio, type } = account
  if (type === 'pepp' && onboarding)
    return {
      initialInvestment: onboarding.onetime_amount || 0,
      monthlyContribution: onboarding.monthly_amount || 0,
      target: 0,
      currency: currencyOptionOf({ currency: onboarding.currency }) ?? CURRENCY_OPTIONS[0],
      strategy_ratio,
    }
  return {
    initialInvestment: 0,
    monthlyContribution: account.monthly_amount || 0,
    target: account.target_amount || 0,
    currency: currencyOptionOf({ account }) ?? CURRENCY_OPTIONS[0],
    strategy_ratio: Math.min(strategy_ratio, bounds.newLimit || bounds.ratioLimit), // as in the projection
  }
}
