import type { LocationQuery } from 'vue-router'
import { onlyLatest } from '../../../core/latest'
import { logFailure } from '../../../core/log'
import type { DateRange } from '../range'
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
 * After a change of a payment, with the query of its address: the analysis adds the range when it opens one. The change
 * itself was saved, so a failure here is nobody's: the analysis asks again.
 */
export async function refreshTotals({ getExpensesIncomesRange }: LocationQuery) {
  if (!getExpensesIncomesRange) return
  const range: DateRange = JSON.parse(String(getExpensesIncomesRange))
  await Promise.all([loadTotals('expenses', range).catch(logFailure), loadTotals('incomes', range).catch(logFailure)])
}
