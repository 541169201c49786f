import { dayjs } from '../../../core/dates'
import { rounded } from '../../../core/formats'
import type { ChosenCategory } from '../categories'
import type { PfmBudget } from './records'

/** A budget in the list. A group's budget contains the budgets of its categories. */
interface ListedBudget extends PfmBudget {
  subBudgets: PfmBudget[]
}

/** A whole group also counts as part of its own group. */
export const groupOf = ({ cat }: Pick<PfmBudget, 'cat'>) => cat.parentCat?.catId ?? cat.catId

/** The name of a category's colour token. The client's own categories are grey. */
export const colourOf = ({ catId, parentCat }: ChosenCategory) =>
  `--cat-${catId < 500 ? (parentCat?.catId ?? catId) : 0}`

/** Puts budgets of the same group next to each other, at the position of the first one. */
export function byGroup<Budget extends PfmBudget>(budgets: Budget[]) {
  const groups = [...new Set(budgets.map(groupOf))]
  return groups.flatMap((group) => budgets.filter((budget) => groupOf(budget) === group))
}

/** Sorts budgets, largest first. A category's budget moves below the budget of its group, if there is one. */
export function groupBudgets(budgets: PfmBudget[]): ListedBudget[] {
  const sorted = [...budgets].sort((a, b) => b.value - a.value)
  const isOf = (group: PfmBudget) => (budget: PfmBudget) => budget.cat.parentCat?.catId === group.cat.catId
  return byGroup(
    sorted
      .filter((budget) => !sorted.some((other) => isOf(other)(budget)))
      .map((budget) => ({ ...budget, subBudgets: sorted.filter(isOf(budget)) })),
  )
}

/** The total of all budgets. A group's budget already includes the budgets of its categories. */
export const plannedTotal = (budgets: PfmBudget[]) =>
  rounded(groupBudgets(budgets).reduce((total, { value }) => total + value, 0))

/** In per cent. With a limit of 0, any spending counts as 100 %. */
export function progressOf({ value, spent }: Pick<PfmBudget, 'value' | 'spent'>) {
  if (!value) return spent ? 100 : 0
  return Math.abs(spent / value) * 100
}

/** How much of the month has passed, in per cent, and how many days are left. Today counts in both. */
export function monthNow(today = dayjs()) {
  const days = today.daysInMonth()
  return { progress: (today.date() / days) * 100, daysLeft: days - today.date() + 1 }
}
