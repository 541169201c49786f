import type { ChosenPlan } from '../api'
import type { OnboardingInfo } from '../records'
import type { ProjectionPoint } from '../../projection'
import { ratioLimitFor } from './limits'

export interface PlanForm {
  accountName: string
  initialInvestment: number
  /** For an annuity: the monthly payout. */
  monthlyContribution: number
  /** In years. */
  investmentHorizon: number
  /** `ratio`: the share of stocks in per cent. `ratioLimit`: its limit, from 0 to 10. */
  ratio: number
  ratioLimit: number
}

/** The highest share of stocks that the answers allow with a long horizon, from 0 to 10. */
export const ratioLimitMax = ({ analytic_questionnaire, strategy_ratio = 0 }: Partial<OnboardingInfo>) =>
  analytic_questionnaire?.strategy_ratio_limit_without_horizont ?? strategy_ratio

/** The plan that the server proposes, or that the client has already chosen. */
export function storedPlan(onboarding: Partial<OnboardingInfo>): PlanForm {
  const { investment_reason, strategy_ratio = 0, years_planned = 0 } = onboarding
  const isProposal = onboarding.step_finished === 'analyse'
  const proposed = investment_reason === 'pepp' ? (onboarding.evaluation?.score ? 10 : 8) : strategy_ratio
  return {
    accountName: onboarding.portfolio_name ?? '',
    initialInvestment: onboarding.onetime_amount || 0,
    monthlyContribution: onboarding.monthly_amount || 0,
    investmentHorizon: years_planned,
    ratio: (isProposal ? proposed : strategy_ratio) * 10,
    // If the client chose fewer stocks than allowed, they can still choose more.
    ratioLimit: isProposal
      ? strategy_ratio
      : Math.max(strategy_ratio, ratioLimitFor(years_planned, ratioLimitMax(onboarding))),
  }
}

export function planRequest(form: PlanForm, onboarding: Partial<OnboardingInfo>, last?: ProjectionPoint): ChosenPlan {
  const { investment_reason, target_amount } = onboarding
  const monthly = investment_reason === 'annuity' ? 'monthly_withdraw' : 'monthly_amount'
  return {
    portfolio_name: form.accountName,
    strategy_ratio: form.ratio / 10,
    years_planned: form.investmentHorizon,
    onetime_amount: form.initialInvestment,
    expected_avg: last?.avg || null,
    expected_min: last?.min || null,
    expected_max: last?.max || null,
    ...(target_amount && { target_amount }),
    [monthly]: form.monthlyContribution,
  }
}
