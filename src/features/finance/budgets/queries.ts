import type { MaybeRefOrGetter } from 'vue'
import { useMoneyAnswer } from '../money-answer'
import { budgetsApi } from './api'

export const useBudgets = (enabled?: MaybeRefOrGetter<boolean>) =>
  useMoneyAnswer(['tovrikBudgets'], async () => (await budgetsApi.getBudgets()).result, enabled)
