import type { MaybeRefOrGetter } from 'vue'
import { usePfmAccountsStore } from '../banks'
import { useMoneyQuery } from '../money-query'
import { type DateRange, rangeQuery } from '../range'
import { transactionsApi } from './api'

/** The newest payments, for a glimpse of them. */
export const useLastTransactions = (range: () => DateRange) =>
  useMoneyQuery(
    () => ['tovrikTransactions', ...range()],
    async () => (await transactionsApi.getTransactions(1, rangeQuery(range()), 5)).data,
  )

/** What the banks will book soon. */
export const usePendingTransactions = (enabled?: MaybeRefOrGetter<boolean>) =>
  useMoneyQuery(['tovrikPendingTransactions'], transactionsApi.getPendingTransactions, enabled)

/**
 * Every payment of a range that counts in the analyses, for sums. Those in another currency are left out: no rates are
 * known here. `filter`: as `transactionsApi` takes it.
 */
export const useCountedPayments = (range: DateRange, filter: string, currency: string) =>
  useMoneyQuery(['tovrikCountedPayments', ...range, filter, currency], async () => {
    const accounts = usePfmAccountsStore()
    const [{ data }] = await Promise.all([
      transactionsApi.getTransactions(1, rangeQuery(range) + filter, 9_999_999),
      accounts.ready(),
    ])
    const leftOut = accounts.allAccounts.filter(({ is_computable }) => !is_computable).map(({ id }) => id)
    return data.filter(
      (payment) =>
        payment.computable &&
        !leftOut.includes(payment.acc.id) &&
        (payment.currency_code ?? payment.currency) === currency,
    )
  })
