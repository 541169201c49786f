import { toRaw, watch } from 'vue'
import { pageStorage } from '../../../core/device'
import { usePaymentPages } from './payment-pages'
import type { PfmTransaction } from './records'
import { useTransactionsStore } from './store'

/**
 * Like `usePaymentPages`, but keeps the rows and the position while the client looks at a payment. `belongs` removes rows
 * that no longer match, for example after a change of category.
 */
export function useKeptPages(filter: () => Promise<string>, belongs: (row: PfmTransaction) => boolean = () => true) {
  const transactions = useTransactionsStore()
  const pages = usePaymentPages(filter)

  /** Clears the list and loads it again, for example after a change of the filter. */
  function reloadList() {
    pageStorage.remove('scrollPosition')
    transactions.allTransactions = []
    void pages.load('refresh')
  }

  const known = transactions.isListKept ? toRaw(transactions.allTransactions).filter(belongs) : []
  const place = known.length ? pageStorage.get('scrollPosition') : null
  const jumpToIndex = place === null ? undefined : Math.min(place, known.length - 1) // the last row may be deleted
  transactions.resetLoadDetails()
  if (known.length) pages.list.resume(known, transactions.loadDetails.isComplete)
  else reloadList()
  watch(
    () => pages.list.rows,
    (rows) => {
      transactions.allTransactions = [...rows]
      transactions.loadDetails.isComplete = pages.list.isComplete
      transactions.dataChanged = false
    },
  )
  return { pages, jumpToIndex, reloadList }
}
