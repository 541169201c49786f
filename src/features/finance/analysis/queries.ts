import { useMoneyQuery } from '../money-query'
import type { DateRange } from '../range'
import { analysisApi } from './api'

export const useExpenses = (range: () => DateRange) =>
  useMoneyQuery(
    () => ['tovrikExpenses', ...range()],
    () => analysisApi.getExpenses(range()),
  )
