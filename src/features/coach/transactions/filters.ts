import { usePfmAccountsStore } from '../banks'
import type { FilterStore } from '../kept-filters'
import { accountQuery, withNewAccounts } from './account-filter'
import { rangeQuery } from '../range'

/**
 * The query for the chosen accounts and days. Newly linked accounts are added to the filter first. Only a choice of the
 * client is stored on the device.
 */
export async function filterQuery(store: FilterStore, restore: () => Promise<void>) {
  const accounts = usePfmAccountsStore()
  await Promise.all([accounts.ready(), restore()])
  store.searchedAccounts = withNewAccounts(store.searchedAccounts, accounts.allAccounts)
  return rangeQuery(store.shownRange()) + accountQuery(store.searchedAccounts)
}
