import type { Tap } from '../../../core/screen'
import { returnTo } from '../../../core/way-back'
import { action } from '../../../ui/action'
import { budgetsApi } from './api'
import { budgetsChanged } from './queries'
import { trackBudget } from './save'
import { useBudgetsStore } from './store'

/** Deletes the open budget and returns to the list. */
export const deleteShownBudget: Tap = action(async (router) => {
  const { id, cat } = useBudgetsStore().budgetDetail!
  await budgetsApi.deleteBudget(id).catch(async (failure) => {
    const { budgets } = (await budgetsApi.getBudgets()).result
    if (budgets.some((budget) => budget.id === id)) throw failure // otherwise only the response was lost
  })
  trackBudget('delete', cat)
  void budgetsChanged()
  await returnTo(router, { name: 'PfmBudgets' })
})
