import type { MaybeRefOrGetter } from 'vue'
import { resetMoney, useMoneyQuery } from '../money-query'
import { budgetsApi } from './api'

const key = 'tovrikBudgets'

export const useBudgets = (enabled?: MaybeRefOrGetter<boolean>) =>
  useMoneyQuery([key], async () => (await budgetsApi.getBudgets()).result, { enabled })

/** Call this after a change of a budget. */
export const budgetsChanged = () => resetMoney(key)
