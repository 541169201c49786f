export interface PfmBudget {
  id: number
  value: number
  /** This month, positive. */
  spent: number
  currency: string
  /** `parentCat` is absent on the budget of a whole group. */
  cat: { catId: number; catKey: string; parentCat?: { catId: number; catKey: string } }
}

/** This month's. */
export interface PfmBudgets {
  budgets: PfmBudget[]
  /** Without the budgets whose group has a budget of its own. */
  totalValue: number
  totalSpend: number
}
