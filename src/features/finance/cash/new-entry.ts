import { useTransactionsStore } from '../transactions'

/** The payment that is being entered. It outlives the way through the pickers. */
export const useNewEntry = () => useTransactionsStore().newTransaction!
