import type { Router } from 'vue-router'
import type { PfmTransaction } from './records'
import { useTransactionsStore } from './store'

/** Opens a payment from a list. Drops unsaved changes of other payments. */
export function openPayment(router: Router, { id }: PfmTransaction) {
  useTransactionsStore().editedData = {}
  return router.push({ name: 'TransactionDetail', params: { id } })
}
