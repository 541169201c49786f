import type { MaybeRefOrGetter } from 'vue'
import { queryClient, useAnswer } from '../../../core/query'
import { useMoneyAnswer } from '../money-answer'
import { netWorthApi } from './api'

const key = 'tovrikNetworth'

export const useNetWorth = (enabled?: MaybeRefOrGetter<boolean>) =>
  useMoneyAnswer([key], netWorthApi.getDashboard, enabled)

/** `timeframe`: see `getHistory`. */
export const useNetWorthHistory = (timeframe: () => string) =>
  useAnswer(() => ({
    queryKey: [key, 'history', timeframe()],
    queryFn: () => netWorthApi.getHistory(timeframe()),
    staleTime: 1000,
  }))

/** Something has changed: what was known must not show again. */
export const forgetNetWorth = () => queryClient.removeQueries({ queryKey: [key] })
