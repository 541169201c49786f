import type { Router } from 'vue-router'
import type { PfmBudget } from './records'
import { useBudgetsStore } from './store'

/** Opens a budget for changes and drops unsaved changes of another one. `goBackTo`: the screen after saving. */
export function openBudget(router: Router, budget: PfmBudget, goBackTo?: string) {
  useBudgetsStore().setBudgetDetail(budget)
  const query = { ...(goBackTo && { goBackTo }), originalCatId: budget.cat.catId }
  return router.push({ name: 'PfmBudgetsBudgetDetail', query })
}
