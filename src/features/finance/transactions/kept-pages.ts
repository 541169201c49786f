import { toRaw, watch } from 'vue'
import { pageStorage } from '../../../core/device'
import { usePaymentPages } from './payment-pages'
import type { PfmTransaction } from './records'
import { useTransactionsStore } from './store'

/**
 * Pages of payments that whoever comes back finds as they were left: the same rows, at the same place. `belongs` drops
 * those that were moved elsewhere meanwhile.
 */
export function useKeptPages(filter: () => Promise<string>, belongs: (row: PfmTransaction) => boolean = () => true) {
  const transactions = useTransactionsStore()
  const pages = usePaymentPages(filter)

  /** The rows that are known belong to another choice. */
  function startAnew() {
    pageStorage.remove('scrollPosition')
    transactions.allTransactions = []
    void pages.load('refresh')
  }

  const known = transactions.isListKept ? toRaw(transactions.allTransactions).filter(belongs) : []
  const place = known.length ? pageStorage.get('scrollPosition') : null
  const jumpToIndex = place === null ? undefined : Math.min(place, known.length - 1) // the last may have gone
  transactions.resetLoadDetails()
  if (known.length) pages.list.resume(known, transactions.loadDetails.isComplete)
  else startAnew()
  watch(
    () => pages.list.rows,
    (rows) => {
      transactions.allTransactions = [...rows]
      transactions.loadDetails.isComplete = pages.list.isComplete
      transactions.dataChanged = false
    },
  )
  return { pages, jumpToIndex, startAnew }
}
