import type { MaybeRefOrGetter } from 'vue'
import { useMoneyAnswer } from '../money-answer'
import { transactionsApi } from './api'
import { type DateRange, rangeQuery } from './range'

/** The newest payments, for a glimpse of them. */
export const useLastTransactions = (range: DateRange) =>
  useMoneyAnswer(
    ['tovrikTransactions', ...range],
    async () => (await transactionsApi.getTransactions(1, rangeQuery(range), 5)).data,
  )

/** What the banks will book soon. */
export const usePendingTransactions = (enabled?: MaybeRefOrGetter<boolean>) =>
  useMoneyAnswer(['tovrikPendingTransactions'], transactionsApi.getPendingTransactions, enabled)
