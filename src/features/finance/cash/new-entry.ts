import { useTransactionsStore } from '../transactions'

/** The payment that the client is entering. It is kept while a picker is open. */
export const useNewEntry = () => useTransactionsStore().newTransaction!
