import type { LocationQueryRaw, Router } from 'vue-router'
import type { PfmTransaction } from './records'
import { useTransactionsStore } from './store'

/** For every list of payments: what was changed of another payment and not saved is forgotten. */
export function openPayment(router: Router, { id }: PfmTransaction, query?: LocationQueryRaw) {
  const transactions = useTransactionsStore()
  transactions.editedData = {}
  transactions.openedFromList()
  return router.push({ name: 'TransactionDetail', params: { id }, query })
}
