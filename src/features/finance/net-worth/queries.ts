import type { MaybeRefOrGetter } from 'vue'
import { useMoneyAnswer } from '../money-answer'
import { netWorthApi } from './api'

export const useNetWorth = (enabled?: MaybeRefOrGetter<boolean>) =>
  useMoneyAnswer(['tovrikNetworth'], netWorthApi.getDashboard, enabled)
