import { useMoneyQuery } from '../money-query'
import { linkedAccountsQuery } from './store'

/** For screens outside the finances, which only show what hangs on the accounts. */
export const useLinkedAccounts = () => useMoneyQuery(linkedAccountsQuery.queryKey, linkedAccountsQuery.queryFn)
