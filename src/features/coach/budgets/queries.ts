import { type MaybeRefOrGetter, toValue } from 'vue'
import { resetMoney, useMoneyQuery } from '../money-query'
import { budgetsApi } from './api'

const key = 'tovrikBudgets'

export const useBudgets = (enabled?: MaybeRefOrGetter<boolean>) =>
  useMoneyQuery(() => ({
    queryKey: [key],
    queryFn: async () => (await budgetsApi.getBudgets()).result,
    enabled: toValue(enabled),
  }))

/** Call this after a change of a budget. */
export const budgetsChanged = () => resetMoney(key)
