import { type MaybeRefOrGetter, toValue } from 'vue'
import { queryClient, useCachedQuery } from '../../../core/query'
import { budgetsApi } from './api'

const queryKey = ['money', 'budgets']

export const useBudgets = (enabled?: MaybeRefOrGetter<boolean>) =>
  useCachedQuery(() => ({
    queryKey,
    queryFn: async () => (await budgetsApi.getBudgets()).result,
    enabled: toValue(enabled),
  }))

/** Call this after a change of a budget. */
export const budgetsChanged = () => queryClient.resetQueries({ queryKey })
