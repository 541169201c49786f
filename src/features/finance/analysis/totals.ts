import type { LocationQuery } from 'vue-router'
import { onlyLatest } from '../../../core/latest'
import { logFailure } from '../../../core/log'
import type { DateRange } from '../range'
import { analysisApi } from './api'
import { type Side, useFinancialAnalysisStore } from './store'

const requests = { expenses: onlyLatest(analysisApi.getExpenses), incomes: onlyLatest(analysisApi.getIncomes) }

/** Loads the rows of one side. If that fails, the old rows are removed, because they may be wrong. */
export async function loadTotals(side: Side, range: DateRange) {
  const { expensesIncomes } = useFinancialAnalysisStore()
  try {
    const rows = await requests[side](range)
    if (rows) expensesIncomes[side] = rows
  } catch (failure) {
    delete expensesIncomes[side]
    throw failure
  }
}

/**
 * Updates the analysis after a change of a payment. The analysis adds its range to the address when it opens a payment.
 * Errors are only logged: the change is already saved, and the analysis loads again by itself.
 */
export async function refreshTotals({ getExpensesIncomesRange }: LocationQuery) {
  if (!getExpensesIncomesRange) return
  const range: DateRange = JSON.parse(String(getExpensesIncomesRange))
  await Promise.all([loadTotals('expenses', range).catch(logFailure), loadTotals('incomes', range).catch(logFailure)])
}
