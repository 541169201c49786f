import { preferences } from '../../core/device'
import { type DateRange, type KeptRange, type MovingRange, onlyChosen, periodOf, rangeOf } from './range'

/** The accounts that a list of payments shows. */
export type AccountFilter = [id: string, isIncluded: boolean][]

interface Filters {
  searchedAccounts: AccountFilter
  searchedDateRange: KeptRange
}
/** A store that holds these filters. */
export interface FilterStore extends Filters {
  setSearchedAccounts: (filter: AccountFilter) => void
  setSearchedDateRange: (chosen: KeptRange) => void
  shownRange: () => DateRange
}

/**
 * The filters of a list of payments, as parts of a store. They are stored on the device until the client signs out.
 * `setByApp`: the default ranges. The first one is used until the client chooses another range.
 */
export const keptFilters = (
  accountsKey: 'transactionSearchedAccounts' | 'searchedFAAccounts',
  rangeKey: 'transactionSearchedDateRange' | 'searchedFADateRange',
  setByApp: [MovingRange, ...MovingRange[]],
) => ({
  state: (): Filters => ({ searchedAccounts: [], searchedDateRange: [] }),
  actions: {
    setSearchedAccounts(this: Filters, filter: AccountFilter) {
      this.searchedAccounts = filter
      void preferences.set(accountsKey, filter)
    },
    /** Stores the range that the client chose. The days of the default range are not stored. */
    setSearchedDateRange(this: Filters, chosen: KeptRange) {
      const isOwn = !periodOf(chosen) && String(rangeOf(chosen, setByApp[0])) === String(setByApp[0]())
      this.searchedDateRange = isOwn ? [] : chosen
      void preferences.set(rangeKey, this.searchedDateRange)
    },
    /** The range to show now. Call it each time: default ranges change with the date. */
    shownRange(this: Filters) {
      return rangeOf(this.searchedDateRange, setByApp[0])
    },
  },
  /** Loads the filters from the device. A filter that the client has already set since the start is kept. */
  async restore(store: Filters) {
    const [accounts, range] = await Promise.all([preferences.get(accountsKey), preferences.get(rangeKey)])
    if (!store.searchedAccounts.length) store.searchedAccounts = accounts ?? []
    if (!store.searchedDateRange.length) store.searchedDateRange = onlyChosen(range ?? [], setByApp)
  },
})
