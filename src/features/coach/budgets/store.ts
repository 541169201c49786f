import { defineStore } from 'pinia'
import { onSignOut } from '../../../session/sign-out'
import type { CategoryGroup, ChosenCategory } from '../categories'
import type { PfmBudget } from './records'

/** The data that the budget screens share. */
export const useBudgetsStore = defineStore('budgets', {
  state: () => ({
    /** The budget without the unsaved changes. */
    budgetDetail: null as PfmBudget | null,
    /** The unsaved changes. They are kept while a picker or a payment is open. */
    editDetails: null as { value: number; cat: ChosenCategory } | null,
    /** The amount of an unsaved new budget is kept for the next attempt. */
    createBudgetDetails: { value: 0 } as { value: number; catId?: number },

    /** The category for a budget: first the group, then the same group or one of its categories. */
    category: null as CategoryGroup | null,
    subcategory: null as ChosenCategory | null,
  }),
  actions: {
    /** Call this before you open the screen of a budget. */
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
