import { rounded } from '../../../core/formats'
import { byGroup, type PfmBudget } from '../budgets'

/** Sorts budgets by spending, highest first. Budgets of one group stay together. */
export const bySpending = (budgets: PfmBudget[]) => byGroup([...budgets].sort((a, b) => b.spent - a.spent))

/** The width of the filled part of a bar, in per cent. Above 100 for a full bar, to hide a gap of half a pixel. */
export function filled(part: number, whole: number) {
  if (!whole) return part > 0 ? 100.3 : 0
  return part >= whole ? 100.3 : rounded((part / whole) * 100)
}
