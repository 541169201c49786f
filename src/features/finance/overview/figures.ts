import { rounded } from '../../../core/formats'
import { byGroup, type PfmBudget } from '../budgets'

/** By what was spent, the most first; budgets of one group stand together. */
export const bySpending = (budgets: PfmBudget[]) => byGroup([...budgets].sort((a, b) => b.spent - a.spent))

/** How much of a bar is filled, in per cent. A full one reaches over the edge, or half a pixel would stay open. */
export function filled(part: number, whole: number) {
  if (!whole) return part > 0 ? 100.3 : 0
  return part >= whole ? 100.3 : rounded((part / whole) * 100)
}
