import { preferences } from '../../core/device'

/** Which accounts a list of payments shows, by their ids. */
export type AccountFilter = [id: string, isIncluded: boolean][]
/** Empty: not chosen yet. "nolimit", or one or two days; older versions kept time stamps. */
export type KeptRange = string[]

interface Filters {
  searchedAccounts: AccountFilter
  searchedDateRange: KeptRange
}
/** A store that holds them. */
export interface FilterStore extends Filters {
  setSearchedAccounts: (filter: AccountFilter) => void
  setSearchedDateRange: (range: KeptRange) => void
}

/** The filters of a list of payments, for the store that holds them. They stay on the device until a sign-out. */
export const keptFilters = (
  accountsKey: 'transactionSearchedAccounts' | 'searchedFAAccounts',
  rangeKey: 'transactionSearchedDateRange' | 'searchedFADateRange',
) => ({
  state: (): Filters => ({ searchedAccounts: [], searchedDateRange: [] }),
  actions: {
    setSearchedAccounts(this: Filters, filter: AccountFilter) {
      this.searchedAccounts = filter
      void preferences.set(accountsKey, filter)
    },
    setSearchedDateRange(this: Filters, range: KeptRange) {
      this.searchedDateRange = range
      void preferences.set(rangeKey, range)
    },
  },
  /** What has been chosen since the start wins. */
  async restore(store: Filters) {
    const [accounts, range] = await Promise.all([preferences.get(accountsKey), preferences.get(rangeKey)])
    if (!store.searchedAccounts.length) store.searchedAccounts = accounts ?? []
    if (!store.searchedDateRange.length) store.searchedDateRange = range ?? []
  },
})
