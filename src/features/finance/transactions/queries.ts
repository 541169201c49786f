import type { MaybeRefOrGetter } from 'vue'
import { usePfmAccountsStore } from '../banks'
import { useMoneyQuery } from '../money-query'
import { type DateRange, rangeQuery } from '../range'
import { transactionsApi } from './api'

/** The five newest payments. */
export const useLastTransactions = (range: () => DateRange) =>
  useMoneyQuery(
    () => ['tovrikTransactions', ...range()],
    async () => (await transactionsApi.getTransactions(1, rangeQuery(range()), 5)).data,
  )

/** Payments that the banks will book soon. */
export const usePendingTransactions = (enabled?: MaybeRefOrGetter<boolean>) =>
  useMoneyQuery(['tovrikPendingTransactions'], transactionsApi.getPendingTransactions, { enabled })

/**
 * All payments in a range that count in the analysis. Payments in other currencies are left out, because the app has no
 * exchange rates. `filter`: see `transactionsApi`.
 */
export const useCountedPayments = (range: () => DateRange, filter: string, currency: string) =>
  useMoneyQuery(
    () => ['tovrikCountedPayments', ...range(), filter, currency],
    async () => {
      const accounts = usePfmAccountsStore()
      const [{ data }] = await Promise.all([
        transactionsApi.getTransactions(1, rangeQuery(range()) + filter, 9_999_999),
        accounts.ready(),
      ])
      const leftOut = accounts.allAccounts.filter(({ is_computable }) => !is_computable).map(({ id }) => id)
      return data.filter(
        (payment) =>
          payment.computable &&
          !leftOut.includes(payment.acc.id) &&
          (payment.currency_code ?? payment.currency) === currency,
      )
    },
  )
