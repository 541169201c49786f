import { type MaybeRefOrGetter, toValue } from 'vue'
import { queryClient, useCachedQuery } from '../../../core/query'
import { netWorthApi } from './api'

const queryKey = ['money', 'net worth']

export const useNetWorth = (enabled?: MaybeRefOrGetter<boolean>) =>
  useCachedQuery(() => ({ queryKey, queryFn: netWorthApi.getDashboard, enabled: toValue(enabled) }))

/** `timeframe`: see `getHistory`. */
export const useNetWorthHistory = (timeframe: () => string) =>
  useCachedQuery(() => {
    const period = timeframe()
    return { queryKey: [...queryKey, 'history', period], queryFn: () => netWorthApi.getHistory(period) }
  })

/** Call this after a change of an asset or a liability. */
export const netWorthChanged = () => queryClient.resetQueries({ queryKey })
