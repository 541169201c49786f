import { useTransactionsStore } from '../transactions'

/** The payment that is being entered. It outlives the way through the pickers. */
export function useNewEntry() {
  const transactions = useTransactionsStore()
  transactions.newTransaction ??= { amount: 0, computable: true }
  return transactions.newTransaction
}
