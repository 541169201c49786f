/** The client's life insurance, as every step of it answers. */
export interface InsuranceInfo {
  amount: number
  package_key?: 's' | 'm' | 'l' | 'xl'
  /** Null until the contract is signed. */
  signed_at: string | null
  /** 1 to 6. */
  step_finished: number
}

/** What a cover costs, by period. */
export interface InsurancePricePeriod {
  date: { from: string; to: string }
  priceByCover: Record<string, { quarterly: { total: number } }>
}
export type InsurancePackageInfo = InsurancePricePeriod[] | Record<string, InsurancePricePeriod>
