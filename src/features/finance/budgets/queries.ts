import type { MaybeRefOrGetter } from 'vue'
import { queryClient } from '../../../core/query'
import { useMoneyQuery } from '../money-query'
import { budgetsApi } from './api'

const queryKey = ['tovrikBudgets']

export const useBudgets = (enabled?: MaybeRefOrGetter<boolean>) =>
  useMoneyQuery(queryKey, async () => (await budgetsApi.getBudgets()).result, enabled)

/** After a change: what was known until then is not shown any more. */
export const forgetBudgets = () => queryClient.removeQueries({ queryKey })
