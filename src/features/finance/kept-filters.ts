import { preferences } from '../../core/device'
import { type DateRange, type KeptRange, type MovingRange, onlyChosen, rangeOf } from './range'

/** Which accounts a list of payments shows, by their ids. */
export type AccountFilter = [id: string, isIncluded: boolean][]

interface Filters {
  searchedAccounts: AccountFilter
  searchedDateRange: KeptRange
}
/** A store that holds them. */
export interface FilterStore extends Filters {
  setSearchedAccounts: (filter: AccountFilter) => void
  setSearchedDateRange: (chosen: KeptRange) => void
  shownRange: () => DateRange
}

/**
 * The filters of a list of payments, for the store that holds them. They stay on the device until a sign-out.
 * `setByApp`: the ranges that the app sets by itself; the first one is shown until the client chooses another.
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
    /** Stores a range that the client has chosen. The app's own range is not stored. */
    setSearchedDateRange(this: Filters, chosen: KeptRange) {
      const isOwn = String(rangeOf(chosen, setByApp[0])) === String(setByApp[0]())
      this.searchedDateRange = isOwn ? [] : chosen
      void preferences.set(rangeKey, this.searchedDateRange)
    },
    /** The days in force. Ask each time: they may move with the calendar. */
    shownRange(this: Filters) {
      return rangeOf(this.searchedDateRange, setByApp[0])
    },
  },
  /** What has been chosen since the start wins. */
  async restore(store: Filters) {
    const [accounts, range] = await Promise.all([preferences.get(accountsKey), preferences.get(rangeKey)])
    if (!store.searchedAccounts.length) store.searchedAccounts = accounts ?? []
    if (!store.searchedDateRange.length) store.searchedDateRange = onlyChosen(range ?? [], setByApp)
  },
})
