import { useMoneyQuery } from '../money-query'
import type { DateRange } from '../range'
import { analysisApi } from './api'
import type { Side } from './store'

const requests = { expenses: analysisApi.getExpenses, incomes: analysisApi.getIncomes }

/** The rows of one side. The last parameter is for `useMoneyQuery`. */
export const useAnalysisRows = (
  side: () => Side,
  range: () => DateRange,
  options?: Parameters<typeof useMoneyQuery>[2],
) =>
  useMoneyQuery(
    () => ['tovrikAnalysis', side(), ...range()],
    () => requests[side()](range()),
    options,
  )

export const useExpenses = (range: () => DateRange) => useAnalysisRows(() => 'expenses', range)
