import { type HttpFailure, isUnanswered } from '../../../core/http'
import { rounded } from '../../../core/formats'
import { logFailure } from '../../../core/log'
import type { TextKey } from '../../../core/texts'
import { ExponeaTracking } from '../../../core/tracking'
import type { ChosenCategory } from '../categories'
import { budgetsApi } from './api'
import { forgetBudgets } from './queries'
import type { PfmBudget } from './records'

interface Draft {
  /** Absent: a new one. */
  id?: number
  value: number
  cat: ChosenCategory
}

const taken = 'Rozpočet v tejto kategórii už existuje'
const refusals: [sign: string, words: TextKey][] = [
  ['already exists', taken],
  [
    'The value of the parent budget can not be less than the sum of the children',
    'Rozpočet v tejto kategórii nemôže byt menší ako rozpočet podkategorie.',
  ],
]
/** The service says why in the second of its texts. */
function refusalOf(failure: unknown) {
  const reason = String((failure as HttpFailure).response?.data?.error?.errors?.[1])
  return refusals.find(([sign]) => reason.includes(sign))?.[1]
}

export const trackBudget = (
  action: 'create' | 'update' | 'delete',
  { catKey: category = 'No Category' }: ChosenCategory,
) => void ExponeaTracking.track('coach_interaction', { type: 'budget', action, category })

/** Without the list, the service alone decides. */
const allBudgets = () =>
  budgetsApi.getBudgets().then(
    ({ result }) => result.budgets,
    (failure): PfmBudget[] => (logFailure(failure), []),
  )

/**
 * Saves a budget; one that would outgrow its group's raises that first. Resolves with the reason when it can't be as it
 * is wanted.
 */
export async function saveBudget({ id, value, cat }: Draft): Promise<TextKey | undefined> {
  const others = (await allBudgets()).filter((budget) => budget.id !== id)
  const partsOf = (group: ChosenCategory) => others.filter((other) => other.cat.parentCat?.catId === group.catId)
  if (others.some((other) => other.cat.catId === cat.catId)) return taken
  if (partsOf(cat).some((part) => part.value > value))
    return 'Hodnota rozpočtu je nižšia ako suma rozpočtov podkategórií'

  const isAsWanted = (budget: PfmBudget) =>
    budget.cat.catId === cat.catId && budget.value === value && (id ?? budget.id) === budget.id
  const group = others.find((other) => other.cat.catId === cat.parentCat?.catId)
  const needed = group ? rounded(partsOf(group.cat).reduce((sum, part) => sum + part.value, value)) : 0
  try {
    if (group && group.value < needed) {
      await budgetsApi.updateBudget(group.id, needed, group.cat.catId)
      trackBudget('update', group.cat)
    }
    const sent =
      id === undefined ? budgetsApi.createBudget(value, cat.catId) : budgetsApi.updateBudget(id, value, cat.catId)
    await sent.catch(async (failure) => {
      // Its reply got lost: the next try, perhaps the phone's own, only hears that the budget exists.
      const isInDoubt = isUnanswered(failure) || refusalOf(failure) === taken
      if (!isInDoubt || !(await allBudgets()).some(isAsWanted)) throw failure
    })
    trackBudget(id === undefined ? 'create' : 'update', cat)
  } catch (failure) {
    const refusal = refusalOf(failure)
    if (!refusal) throw failure
    logFailure(failure)
    return refusal
  } finally {
    forgetBudgets()
  }
}
