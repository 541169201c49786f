import { usePfmAccountsStore } from '../banks'
import type { FilterStore } from '../kept-filters'
import { accountQuery, completed } from './account-filter'
import { rangeQuery } from '../range'

/** Accounts and days that a list of payments asks for. Accounts that were linked meanwhile are added to the filter. */
export async function filterQuery(store: FilterStore, restore: () => Promise<void>) {
  const accounts = usePfmAccountsStore()
  await Promise.all([accounts.ready(), restore()])
  store.setSearchedAccounts(completed(store.searchedAccounts, accounts.allAccounts))
  return rangeQuery(store.shownRange()) + accountQuery(store.searchedAccounts)
}
