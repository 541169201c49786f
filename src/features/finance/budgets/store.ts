import { defineStore } from 'pinia'
import { onSignOut } from '../../../session/sign-out'
import type { PfmBudget } from './records'

/** What the budget screens hand to each other. */
export const useBudgetsStore = defineStore('budgets', {
  state: () => ({
    budgetDetail: null as PfmBudget | null,
    /** Limit and category as they were when the budget was opened. */
    original: null as { value: number; catId: number } | null,
    /** The copy that is being changed. */
    editDetails: null as Pick<PfmBudget, 'value' | 'cat'> | null,
    createBudgetDetails: { value: 0 } as { value: number; catId?: number },
  }),
  actions: {
    /** Whoever opens a budget calls this first. */
    setBudgetDetail(budget: PfmBudget) {
      this.budgetDetail = budget
      this.original = { value: budget.value, catId: budget.cat.catId }
      this.editDetails = null
    },
    removeCreateBudgetDetails() {
      this.createBudgetDetails = { value: 0 }
    },
  },
})

onSignOut(() => useBudgetsStore().$reset())
