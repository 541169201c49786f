import { defineStore } from 'pinia'
import { onSignOut } from '../../../session/sign-out'
import { keptFilters } from '../kept-filters'
import { lastFourMonths } from '../range'

export type Side = 'expenses' | 'incomes'

const filters = keptFilters('searchedFAAccounts', 'searchedFADateRange', [lastFourMonths])

export const useFinancialAnalysisStore = defineStore('financialanalysis', {
  state: () => ({
    ...filters.state(),
    /** The open level: a side, and a group or category in it. Null means the whole side. */
    side: 'expenses' as Side,
    posCatId: null as number | null,
  }),
  actions: {
    ...filters.actions,
    retrieveUserFAFilters() {
      return filters.restore(this)
    },
    /** Call this when the accounts have changed. The filters stay on the device and are restored on the next visit. */
    resetStoreFA() {
      this.$reset()
    },
  },
})

onSignOut(() => useFinancialAnalysisStore().$reset())
