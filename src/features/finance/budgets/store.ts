import { defineStore } from 'pinia'
import { onSignOut } from '../../../session/sign-out'
import type { PfmBudget } from './records'

/** What the budget screens hand to each other. */
export const useBudgetsStore = defineStore('budgets', {
  state: () => ({
    budgetDetail: null as PfmBudget | null,
    /** The copy that is being changed. */
    editDetails: null as Pick<PfmBudget, 'value' | 'cat'> | null,
    createBudgetDetails: { value: 0 } as { value: number; catId?: number },
  }),
  actions: {
    removeCreateBudgetDetails() {
      this.createBudgetDetails = { value: 0 }
    },
  },
})

onSignOut(() => useBudgetsStore().$reset())
