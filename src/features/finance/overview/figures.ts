import { rounded } from '../../../core/formats'
import type { PfmBudget } from '../budgets'

/** A group's budget belongs to its own group. */
export const groupOf = ({ cat }: PfmBudget) => cat.parentCat?.catId ?? cat.catId

/** By what was spent, the most first; budgets of one group stand together. */
export function bySpending(budgets: PfmBudget[]) {
  const sorted = [...budgets].sort((a, b) => b.spent - a.spent)
  const groups = [...new Set(sorted.map(groupOf))]
  return groups.flatMap((group) => sorted.filter((budget) => groupOf(budget) === group))
}

/** How much of a bar is filled, in per cent. A full one reaches over the edge, or half a pixel would stay open. */
export function filled(part: number, whole: number) {
  if (!whole) return part > 0 ? 100.3 : 0
  return part >= whole ? 100.3 : rounded((part / whole) * 100)
}
