export interface PfmBudget {
  id: number
  value: number
  /** This month, positive. */
  spent: number
  currency: string
  /** `parentCat` is absent on the budget of a whole group. */
  cat: { catId: number; catKey: string; parentCat?: { catId: number; catKey: string } }
}
