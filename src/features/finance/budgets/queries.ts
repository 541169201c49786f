import type { MaybeRefOrGetter } from 'vue'
import { queryClient } from '../../../core/query'
import { useMoneyQuery } from '../money-query'
import { budgetsApi } from './api'

const queryKey = ['tovrikBudgets']

export const useBudgets = (enabled?: MaybeRefOrGetter<boolean>) =>
  useMoneyQuery(queryKey, async () => (await budgetsApi.getBudgets()).result, enabled)

/** Removes the cached budgets after a change, so that old values are not shown. */
export const forgetBudgets = () => queryClient.removeQueries({ queryKey })
