import type { Tap } from '../../../core/screen'
import { t } from '../../../core/texts'
import { ExponeaTracking } from '../../../core/tracking'
import { loader } from '../../../ui/loading/loader'
import { presentToast } from '../../../ui/notes/toast'
import { categoryMapper, CategoryMapperHelper } from '../categories'
import { budgetsApi } from './api'
import { useBudgetsStore } from './store'

/** Deletes the budget that is on the screen, and leaves for the others. */
export const deleteShownBudget: Tap = async (router) => {
  const { id, cat } = useBudgetsStore().budgetDetail!
  const category =
    CategoryMapperHelper.mapCatNameByCatId(cat.catId)?.catNameEN ?? categoryMapper.mapCatIdToString(cat.catId)
  loader.startLoading(t('Načítavanie...'))
  try {
    await budgetsApi.deleteBudget(id)
    void ExponeaTracking.track('coach_interaction', { type: 'budget', action: 'delete', category })
    await router.replace('/pfm/budgets')
  } catch (failure) {
    void presentToast(failure, 'danger')
  } finally {
    loader.clearLoading()
  }
}
