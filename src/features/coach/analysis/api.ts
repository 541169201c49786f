import type { DateRange } from '../range'
import { pfm } from '../server'

/** The expenses or incomes of one account in a category. Several rows can have the same category. */
export interface AnalysisRow {
  /** 0 or null: no category. */
  catId: number | null
  /** In the client's currency. Expenses are negative. */
  amount: number
  accId: number
}

const within = ([from, to]: DateRange) => (from ? `fromDate=${from}&toDate=${to}` : '')

/** Payments that are excluded from the analysis are not counted. */
export const analysisApi = {
  getExpenses: (range: DateRange) => pfm.getList<AnalysisRow>(`/api/v1/analysis/expenses?${within(range)}`),
  getIncomes: (range: DateRange) => pfm.getList<AnalysisRow>(`/api/v1/analysis/incomes?${within(range)}`),
}
