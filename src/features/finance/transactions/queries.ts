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

/** Every payment of a range in one reply, for sums. `filter`: as `transactionsApi` takes it. */
export const useAllPayments = (range: DateRange, filter: string) =>
  useMoneyAnswer(
    ['tovrikAllPayments', ...range, filter],
    async () => (await transactionsApi.getTransactions(1, rangeQuery(range) + filter, 9_999_999)).data,
  )
