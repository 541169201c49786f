import type { PeppBeneficiary } from '../onboarding'

export type Scenario = 'STRESS' | 'NEGATIVE' | 'BEST_ESTIMATION' | 'POSITIVE'

/** What the service expects of a saver's pension, in the currency of the onboarding and at today's prices. */
export interface PeppProjection {
  request: {
    /** Paid in once. */
    initialContribution: number
    /** Each month. */
    contribution: number
    age: number
  }
  response: {
    /** 1 to 4. */
    riskIndicatorValue?: number
    resultsByScenario: Record<Scenario, ScenarioResult>
  }
}
interface ScenarioResult {
  /** Year by year; the last one is what there is at retirement. */
  estimatedSavingsByMVT: { CURRENT_PRICES: number[] }
  estimatedMonthlyPensionByMVT: { CURRENT_PRICES: number }
  /** Of the best estimation alone: 0.0095 is 0.95 %. */
  estimatedFirstYearTotalExpenseRatio?: number
  estimatedFirstYearCosts?: number
}

/** Who gets the savings of a Polish pension account. */
export interface AccountBeneficiaries {
  beneficiaries_type: 'custom' | 'by-law'
  beneficiaries?: PeppBeneficiary[]
  /** Missing, null or empty, unless a change waits for approval. */
  pendingChangeRequest?: object | null
}
