import { useMoneyAnswer } from '../money-answer'
import type { DateRange } from '../range'
import { analysisApi } from './api'

export const useExpenses = (range: DateRange) =>
  useMoneyAnswer(['tovrikExpenses', ...range], () => analysisApi.getExpenses(range))
