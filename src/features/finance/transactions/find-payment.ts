import { ensure } from '../../../core/http'
import { rangeQuery } from '../range'
import { accountQuery } from './account-filter'
import { transactionsApi } from './api'
import { useTransactionsStore } from './store'

/** Finds a payment in the last loaded list, or loads it. */
export async function findPayment(id: number | string) {
  const found = useTransactionsStore().getTransaction(id) ?? (await transactionsApi.getTransaction(id)).data[0]
  ensure(found)
  return found
}

/** Loads all payments of an account on one day. */
export async function paymentsOn(day: string, account: number) {
  const filter = rangeQuery([day, day]) + accountQuery([[String(account), true]])
  return (await transactionsApi.getTransactions(1, filter, 9_999_999)).data
}
