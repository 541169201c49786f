import type { MaybeRefOrGetter } from 'vue'
import { queryClient, useCachedQuery } from '../../../core/query'
import { useMoneyQuery } from '../money-query'
import { netWorthApi } from './api'

const key = 'tovrikNetworth'

export const useNetWorth = (enabled?: MaybeRefOrGetter<boolean>) =>
  useMoneyQuery([key], netWorthApi.getDashboard, enabled)

/** `timeframe`: see `getHistory`. */
export const useNetWorthHistory = (timeframe: () => string) =>
  useCachedQuery(() => ({
    queryKey: [key, 'history', timeframe()],
    queryFn: () => netWorthApi.getHistory(timeframe()),
    staleTime: 1000,
  }))

/** Removes the cached data after a change, so that old values are not shown. */
export const forgetNetWorth = () => queryClient.removeQueries({ queryKey: [key] })
