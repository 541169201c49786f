import type { TextKey } from '../../core/texts'
import type { Plan } from './growth'

/** A plan with the client's unsaved changes. */
export interface InvestmentData extends Plan {
  /** The symbol of the currency. */
  symbol: string
  /** The share of stocks in per cent. */
  ratio: number
  /** The highest allowed share of stocks, from 0 to 10. */
  ratioLimit: number
  /** The highest share after a change that waits for approval, from 0 to 10. */
  newStrategyRationLimit?: number
  /** For the pension product: the score of the client's answers. It decides which strategies are allowed. */
  peppEvaluationScore?: number
}

interface Strategy {
  name: TextKey
  /** The share of stocks, from 0 to 10. */
  value: number
}
const PEPP_DROPDOWN_OPTIONS: (Strategy & { scoreRequired: number })[] = [
  { name: 'Základný PEPP', value: 10, scoreRequired: 1 },
  { name: 'Alternatívny PEPP - Konzervatívny', value: 8, scoreRequired: 0 },
]
const ZLOTY_PORTFOLIO_DROPDOWN_OPTIONS: (Strategy & { minYearsRange: number })[] = [
  { name: 'Dynamický', value: 10, minYearsRange: 10 },
  { name: 'Vyvážený', value: 6, minYearsRange: 6 },
  { name: 'Konzervatívny', value: 2, minYearsRange: 1 },
]

/** The strategies of a product. Empty if the client can choose any share of stocks. */
export function strategiesOf(plan: InvestmentData, allowsAll = false): (Strategy & { disabled?: boolean })[] {
  const { investmentType, investmentHorizon, ratioLimit, peppEvaluationScore = 0 } = plan
  if (investmentType === 'pepp')
    return PEPP_DROPDOWN_OPTIONS.map((option) => ({
      ...option,
      disabled: !allowsAll && peppEvaluationScore < option.scoreRequired,
    }))
  if (investmentType !== 'zloty_portfolio') return []
  const limit = Math.min(ratioLimit, plan.newStrategyRationLimit || ratioLimit)
  return ZLOTY_PORTFOLIO_DROPDOWN_OPTIONS.filter(
    ({ minYearsRange, value }) => minYearsRange <= investmentHorizon && value <= limit,
  )
}

/** The share of stocks to show for a plan, in per cent. */
export function shareOf(plan: InvestmentData) {
  const { investmentType, ratio } = plan
  if (investmentType === 'pepp') return ratio
  if (investmentType !== 'zloty_portfolio') return Math.min(ratio, largestShare(plan))
  const fitting = strategiesOf(plan)
  const chosen = fitting.find(({ value }) => value * 10 === ratio) ?? fitting[0]
  return chosen ? chosen.value * 10 : ratio
}
export const largestShare = ({ newStrategyRationLimit, ratioLimit }: InvestmentData) =>
  (newStrategyRationLimit || ratioLimit) * 10

export function strategyName(share: number): TextKey {
  if (share <= 20) return 'Konzervatívna'
  if (share < 50) return 'Opatrná'
  if (share < 70) return 'Vyvážená'
  return share < 90 ? 'Rastová' : 'Dynamická'
}
