import { useMoneyQuery } from '../money-query'
import { linkedAccountsQuery } from './store'

/** For screens outside `finance/` that only need to know which accounts are linked. */
export const useLinkedAccounts = () => useMoneyQuery(linkedAccountsQuery.queryKey, linkedAccountsQuery.queryFn)
