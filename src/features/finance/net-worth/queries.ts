import type { MaybeRefOrGetter } from 'vue'
import { resetMoney, useMoneyQuery } from '../money-query'
import { netWorthApi } from './api'

const key = 'tovrikNetworth'

export const useNetWorth = (enabled?: MaybeRefOrGetter<boolean>) =>
  useMoneyQuery([key], netWorthApi.getDashboard, { enabled })

/** `timeframe`: see `getHistory`. */
export const useNetWorthHistory = (timeframe: () => string) =>
  useMoneyQuery(
    () => [key, 'history', timeframe()],
    () => netWorthApi.getHistory(timeframe()),
  )

/** Call this after a change of an asset or a liability. */
export const netWorthChanged = () => resetMoney(key)
