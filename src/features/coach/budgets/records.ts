import type { ChosenCategory } from '../categories'

export interface PfmBudget {
  id: number | string
  value: number
  /** This month's spending, as a positive number. */
  spent: number
  currency?: string
  /** `parentCat` is absent if the budget is for a whole group. */
  cat: ChosenCategory
}

/** This month's budgets. */
export interface PfmBudgets {
  budgets: PfmBudget[]
  /** Excludes budgets of categories whose group also has a budget. */
  totalValue: number
  totalSpend: number
}
