import type { Tap } from '../../../core/screen'
import { ExponeaTracking } from '../../../core/tracking'
import { returnTo } from '../../../core/way-back'
import { action } from '../../../ui/action'
import { categoryMapper, CategoryMapperHelper } from '../categories'
import { budgetsApi } from './api'
import { forgetBudgets } from './queries'
import { useBudgetsStore } from './store'

/** Deletes the budget that is on the screen, and leaves for the others. */
export const deleteShownBudget: Tap = action(async (router) => {
  const { id, cat } = useBudgetsStore().budgetDetail!
  const category =
    CategoryMapperHelper.mapCatNameByCatId(cat.catId)?.catNameEN ?? categoryMapper.mapCatIdToString(cat.catId)
  await budgetsApi.deleteBudget(id).catch(async (failure) => {
    const { budgets } = (await budgetsApi.getBudgets()).result
    if (budgets.some((budget) => budget.id === id)) throw failure // else it is done, only the answer got lost
  })
  void ExponeaTracking.track('coach_interaction', { type: 'budget', action: 'delete', category })
  forgetBudgets()
  await returnTo(router, { name: 'PfmBudgets' })
})
