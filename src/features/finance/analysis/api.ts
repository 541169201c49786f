import type { DateRange } from '../range'
import { pfm } from '../service'

/** What was spent or earned in a category, for one account. Several rows may share a category. */
export interface AnalysisRow {
  /** 0 or null: no category. */
  catId: number | null
  /** In the client's currency; expenses are below 0. */
  amount: number
  accId: number
}

const within = ([from, to]: DateRange) => (from ? `fromDate=${from}&toDate=${to}` : '')

/** Payments that don't count are left out. */
export const analysisApi = {
  getExpenses: (range: DateRange) => pfm.getList<AnalysisRow>(`/api/v1/analysis/expenses?${within(range)}`),
  getIncomes: (range: DateRange) => pfm.getList<AnalysisRow>(`/api/v1/analysis/incomes?${within(range)}`),
}
