import type { Router } from 'vue-router'
import type { PfmBudget } from './records'
import { useBudgetsStore } from './store'

/** Opens it for changes; those of another budget that were not saved are forgotten. `goBackTo`: where saving leads. */
export function openBudget(router: Router, budget: PfmBudget, goBackTo?: string) {
  useBudgetsStore().setBudgetDetail(budget)
  const query = { ...(goBackTo && { goBackTo }), originalCatId: budget.cat.catId }
  return router.push({ name: 'PfmBudgetsBudgetDetail', query })
}
