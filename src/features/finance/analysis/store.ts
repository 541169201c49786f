import { defineStore } from 'pinia'
import { onSignOut } from '../../../session/sign-out'
import { keptFilters } from '../kept-filters'
import { lastFourMonths } from '../range'
import type { AnalysisRow } from './api'

export type Side = 'expenses' | 'incomes'

const filters = keptFilters('searchedFAAccounts', 'searchedFADateRange', [lastFourMonths])

export const useFinancialAnalysisStore = defineStore('financialanalysis', {
  state: () => ({
    ...filters.state(),
    /** What the analysis shows: a side, and how deep it is open. Null is all of it, else a group or a category. */
    side: 'expenses' as Side,
    posCatId: null as number | null,
    /** The rows that were fetched last; absent while they are not known. */
    expensesIncomes: {} as Partial<Record<Side, AnalysisRow[]>>,
  }),
  actions: {
    ...filters.actions,
    retrieveUserFAFilters() {
      return filters.restore(this)
    },
    /** The accounts have changed. The filters on the device stay and come back with the next visit. */
    resetStoreFA() {
      this.$reset()
    },
  },
})

onSignOut(() => useFinancialAnalysisStore().$reset())
