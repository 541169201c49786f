import type { PeppBeneficiary } from '../onboarding'

export type Scenario = 'STRESS' | 'NEGATIVE' | 'BEST_ESTIMATION' | 'POSITIVE'

/** The server's projection of a pension, in the currency of the onboarding and in today's prices. */
export interface PeppProjection {
  request: {
    /** The one-time deposit. */
    initialContribution: number
    /** The monthly deposit. */
    contribution: number
    age: number
  }
  response: {
    /** From 1 to 4. */
    riskIndicatorValue?: number
    resultsByScenario: Record<Scenario, ScenarioResult>
  }
}
interface ScenarioResult {
  /** One value for each year. The last one is the savings at retirement. */
  estimatedSavingsByMVT: { CURRENT_PRICES: number[] }
  estimatedMonthlyPensionByMVT: { CURRENT_PRICES: number }
  /** Only for the best estimation. 0.0095 means 0.95 %. */
  estimatedFirstYearTotalExpenseRatio?: number | null
  estimatedFirstYearCosts?: number | null
}

/** The beneficiaries of a Polish pension account. */
export interface AccountBeneficiaries {
  /** With any other value than 'custom', the law decides. */
  beneficiaries_type: 'custom' | 'by-law' | null
  beneficiaries?: PeppBeneficiary[] | null
  /** Not empty if a change waits for approval. */
  pendingChangeRequest?: object | null
}
