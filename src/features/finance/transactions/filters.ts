import { usePfmAccountsStore } from '../banks'
import type { FilterStore } from '../kept-filters'
import { accountQuery, completed } from './account-filter'
import { type DateRange, keptRange, rangeOf, rangeQuery } from './range'

/**
 * Accounts and days that a list of payments asks for. They are kept as they are now in force: with the accounts that were
 * linked meanwhile, and with the days that stand in for none.
 */
export async function filterQuery(store: FilterStore, restore: () => Promise<void>, absent: () => DateRange) {
  const accounts = usePfmAccountsStore()
  await Promise.all([accounts.ready(), restore()])
  store.setSearchedAccounts(completed(store.searchedAccounts, accounts.allAccounts))
  const range = rangeOf(store.searchedDateRange, absent)
  store.setSearchedDateRange(keptRange(range))
  return rangeQuery(range) + accountQuery(store.searchedAccounts)
}
