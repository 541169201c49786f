import { type MaybeRefOrGetter, toValue } from 'vue'
import { resetMoney, useMoneyQuery } from '../money-query'
import { netWorthApi } from './api'

const key = 'tovrikNetworth'

export const useNetWorth = (enabled?: MaybeRefOrGetter<boolean>) =>
  useMoneyQuery(() => ({ queryKey: [key], queryFn: netWorthApi.getDashboard, enabled: toValue(enabled) }))

/** `timeframe`: see `getHistory`. */
export const useNetWorthHistory = (timeframe: () => string) =>
  useMoneyQuery(() => {
    const period = timeframe()
    return { queryKey: [key, 'history', period], queryFn: () => netWorthApi.getHistory(period) }
  })

/** Call this after a change of an asset or a liability. */
export const netWorthChanged = () => resetMoney(key)
