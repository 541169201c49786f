import { onlyLatest } from '../../../core/latest'
import { logFailure } from '../../../core/log'
import type { DateRange } from '../transactions'
import { analysisApi } from './api'
import { type Side, useFinancialAnalysisStore } from './store'

const calls = { expenses: onlyLatest(analysisApi.getExpenses), incomes: onlyLatest(analysisApi.getIncomes) }

/** What one side of the analysis is summed up from. After a failure nothing is known: old rows would be wrong. */
export async function loadTotals(side: Side, range: DateRange) {
  const { expensesIncomes } = useFinancialAnalysisStore()
  try {
    const rows = await calls[side](range)
    if (rows) expensesIncomes[side] = rows
  } catch (failure) {
    delete expensesIncomes[side]
    throw failure
  }
}

/**
 * After a change of a payment that was opened from the analysis; `range` is what its address carries. The change itself
 * was saved, so a failure here is nobody's: the analysis asks again.
 */
export async function refreshTotals(range: DateRange) {
  await Promise.all([loadTotals('expenses', range).catch(logFailure), loadTotals('incomes', range).catch(logFailure)])
}
