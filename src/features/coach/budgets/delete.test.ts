// @vitest-environment jsdom
import { createPinia, setActivePinia } from 'pinia'
import { beforeEach, expect, test, vi } from 'vitest'
import { stubServer } from '../../../core/http.stub'
import { queryClient } from '../../../core/query'
import { ExponeaTracking } from '../../../core/tracking'
import { deleteShownBudget } from './delete'
import { useBudgetsStore } from './store'

const server = stubServer()
const track = vi.spyOn(ExponeaTracking, 'track').mockResolvedValue(true)
const router = { resolve: () => ({ fullPath: '' }), replace: vi.fn() }
const food = { catId: 20, catKey: 'Food' }
const remove = (cat: object) => {
  useBudgetsStore().setBudgetDetail({ id: 7, value: 1, spent: 0, currency: 'EUR', cat: cat as typeof food })
  return deleteShownBudget(router as never, {} as never)
}
beforeEach(() => {
  setActivePinia(createPinia())
  vi.clearAllMocks()
})

test.each([
  ['a built-in category', 'Public transport, taxi', { catId: 34, catKey: '' }],
  ['a group', 'Food', food],
  ['a category that the client has named', 'Food', { catId: 512, catKey: 'Dar pre Evu', parentCat: food }],
])('the deleted budget of %s is reported as "%s"', async (_, category, cat) => {
  queryClient.setQueryData(['pfmCategories'], [{ catId: 512, catKey: 'Dar pre Evu', parentCat: food }])
  server.reset({})
  await remove(cat)
  expect(track).toHaveBeenCalledWith('coach_interaction', { type: 'budget', action: 'delete', category })
  expect(router.replace).toHaveBeenCalled()
})

test.each([
  ['was deleted although the response was lost', [], 1],
  ['still exists', [{ id: 7 }], 0],
])('after an error, the list of budgets opens only if the budget %s', async (_, budgets, opened) => {
  server.reset({ 7: 500, budgets: { result: { budgets } } })
  await remove(food)
  expect(router.replace).toHaveBeenCalledTimes(opened)
})
