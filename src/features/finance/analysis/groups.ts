import { rounded } from '../../../core/formats'
import type { CategoryGroup, PfmCategory } from '../categories'
import type { AnalysisRow } from './api'

export interface ExpenseGroup extends CategoryGroup {
  /** Below 0, as its payments are. */
  value: number
  color: string
}

const incomes = 110
const none: CategoryGroup = { catId: 0, catKey: 'Žiadna kategória' }
/** In charts housing is darker than elsewhere. */
const colorOf = (group: number) => `var(--cat-${group === 10 ? '10-chart' : group})`

/** What was spent in each group, the most first. An expense that stands among the incomes belongs to none. */
export function expenseGroups(rows: AnalysisRow[], categories: PfmCategory[]): ExpenseGroup[] {
  const groups = new Map<number, ExpenseGroup>()
  for (const { catId, amount } of rows) {
    const group = categories.find((category) => category.catId === catId)?.parentCat ?? none
    const known = groups.get(group.catId) ?? { ...group, value: 0, color: colorOf(group.catId) }
    groups.set(group.catId, { ...known, value: rounded(known.value + amount) })
  }
  groups.delete(incomes)
  return [...groups.values()].sort((a, b) => a.value - b.value)
}
