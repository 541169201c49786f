import { dayjs } from '../../../core/dates'
import { rounded } from '../../../core/formats'
import type { ChosenCategory } from '../categories'
import type { PfmBudget } from './records'

/** A budget of the list, with those of the categories in its group when it is a whole group's. */
interface ListedBudget extends PfmBudget {
  subBudgets: PfmBudget[]
}

/** A group's budget belongs to its own group. */
export const groupOf = ({ cat }: Pick<PfmBudget, 'cat'>) => cat.parentCat?.catId ?? cat.catId

/** The token of a category's colour; the client's own ones are grey. */
export const colourOf = ({ catId, parentCat }: ChosenCategory) =>
  `--cat-${catId < 500 ? (parentCat?.catId ?? catId) : 0}`

/** Budgets of one group stand together, at the place of its first one. */
export function byGroup<Budget extends PfmBudget>(budgets: Budget[]) {
  const groups = [...new Set(budgets.map(groupOf))]
  return groups.flatMap((group) => budgets.filter((budget) => groupOf(budget) === group))
}

/** The largest first; a category's budget stands below that of its group when there is one. */
export function groupBudgets(budgets: PfmBudget[]): ListedBudget[] {
  const sorted = [...budgets].sort((a, b) => b.value - a.value)
  const isOf = (group: PfmBudget) => (budget: PfmBudget) => budget.cat.parentCat?.catId === group.cat.catId
  return byGroup(
    sorted
      .filter((budget) => !sorted.some((other) => isOf(other)(budget)))
      .map((budget) => ({ ...budget, subBudgets: sorted.filter(isOf(budget)) })),
  )
}

/** What all budgets allow together. A group's budget holds those of its categories already. */
export const plannedTotal = (budgets: PfmBudget[]) =>
  rounded(groupBudgets(budgets).reduce((total, { value }) => total + value, 0))

/** In per cent. Whatever is spent of nothing is all of it. */
export function progressOf({ value, spent }: Pick<PfmBudget, 'value' | 'spent'>) {
  if (!value) return spent ? 100 : 0
  return Math.abs(spent / value) * 100
}

/** Today counts as gone in per cent of the month, and as left in its days. */
export function monthNow(today = dayjs()) {
  const days = today.daysInMonth()
  return { progress: (today.date() / days) * 100, daysLeft: days - today.date() + 1 }
}
