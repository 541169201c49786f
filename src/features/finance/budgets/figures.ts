import { rounded } from '../../../core/formats'
import type { PfmBudget } from './records'

/** What all budgets allow together. A group's budget holds those of its categories already. */
export const plannedTotal = (budgets: PfmBudget[]) =>
  rounded(
    budgets
      .filter(({ cat }) => !cat.parentCat || !budgets.some((other) => other.cat.catId === cat.parentCat!.catId))
      .reduce((total, { value }) => total + value, 0),
  )
