import type { Tap } from '../../../core/screen'
import { returnTo } from '../../../core/way-back'
import { action } from '../../../ui/action'
import { budgetsApi } from './api'
import { forgetBudgets } from './queries'
import { trackBudget } from './save'
import { useBudgetsStore } from './store'

/** Deletes the budget that is on the screen, and leaves for the others. */
export const deleteShownBudget: Tap = action(async (router) => {
  const { id, cat } = useBudgetsStore().budgetDetail!
  await budgetsApi.deleteBudget(id).catch(async (failure) => {
    const { budgets } = (await budgetsApi.getBudgets()).result
    if (budgets.some((budget) => budget.id === id)) throw failure // else it is done, only the answer got lost
  })
  trackBudget('delete', cat)
  forgetBudgets()
  await returnTo(router, { name: 'PfmBudgets' })
})
