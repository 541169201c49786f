import { defineStore } from 'pinia'
import { onSignOut } from '../../../session/sign-out'
import type { ChosenCategory } from '../categories'
import type { PfmBudget } from './records'

/** What the budget screens hand to each other. */
export const useBudgetsStore = defineStore('budgets', {
  state: () => ({
    /** As it was when it was opened. */
    budgetDetail: null as PfmBudget | null,
    /** The copy that is being changed; it outlives the way to the pickers and to a payment. */
    editDetails: null as { value: number; cat: ChosenCategory } | null,
    /** The amount of a budget that was begun stays for the next one. */
    createBudgetDetails: { value: 0 } as { value: number; catId?: number },
  }),
  actions: {
    /** Whoever opens a budget calls this first. */
    setBudgetDetail(budget: PfmBudget) {
      this.budgetDetail = budget
      this.editDetails = { value: budget.value, cat: budget.cat }
    },
    removeCreateBudgetDetails() {
      this.createBudgetDetails = { value: 0 }
    },
  },
})

onSignOut(() => useBudgetsStore().$reset())
