import { rounded } from '../../../core/formats'
import { categoryMapper, type CategoryGroup, isGroup, type PfmCategory } from '../categories'
import type { AnalysisRow } from './api'
import type { Side } from './store'

const incomes = 110
const otherIncomes = 119
const none: CategoryGroup = { catId: 0, catKey: '' } // `categoryName` has words for it

/** What the list doesn't hold counts as no category. */
const find = (id: number | null, categories: PfmCategory[]): Pick<PfmCategory, 'catId' | 'parentCat'> =>
  categories.find(({ catId }) => catId === id) ?? { catId: none.catId, parentCat: none }

/** What was spent or earned in a category or group; expenses are below 0. */
interface CategorySum {
  catId: number
  value: number
  color: string
}

/** Rows of one id added up, the most first. */
function summed(rows: AnalysisRow[], idOf: (row: AnalysisRow) => number) {
  const sums = new Map<number, number>()
  for (const row of rows) sums.set(idOf(row), rounded((sums.get(idOf(row)) ?? 0) + row.amount))
  return [...sums]
    .map(([catId, value]) => ({ catId, value }))
    .filter(({ value }) => value)
    .sort((a, b) => Math.abs(b.value) - Math.abs(a.value))
}

/** What was spent in each group, the most first. An expense that stands among the incomes belongs to none. */
export function expenseGroups(rows: AnalysisRow[], categories: PfmCategory[]): (CategorySum & CategoryGroup)[] {
  const groups = [none, ...categories.map(({ parentCat }) => parentCat)]
  return summed(rows, ({ catId }) => find(catId, categories).parentCat.catId)
    .filter(({ catId }) => catId !== incomes)
    .map(({ catId, value }) => ({
      ...groups.find((group) => group.catId === catId)!,
      value,
      color: `var(--cat-${catId === 10 ? '10-chart' : catId})`, // in charts housing is darker than elsewhere
    }))
}

/** What the analysis shows at one depth. */
export interface Level {
  sums: CategorySum[]
  /** What stands in the middle of the ring. */
  total: number
  /** What the shares are shares of. */
  whole: number
}

/** `open` is the group or category that is looked at; null shows a whole side. */
export function levelOf(side: Side, open: number | null, rows: AnalysisRow[], categories: PfmCategory[]): Level {
  const isSide = side === 'incomes' || open === null
  const group = isGroup(open ?? 0) ? open : find(open, categories).parentCat.catId
  const within = isSide ? rows : rows.filter(({ catId }) => find(catId, categories).parentCat.catId === group)
  const whole = rounded(within.reduce((sum, { amount }) => sum + amount, 0))
  if (side === 'expenses' && isSide) return { sums: expenseGroups(rows, categories), total: whole, whole }

  const isCategory = open !== null && !isGroup(open)
  const sums = summed(within, ({ catId }) => find(catId, categories).catId || (side === 'incomes' ? otherIncomes : 0))
    .filter(({ catId }) => !isCategory || catId === open)
    // they share the colour of their group, each paler than the one before
    .map((sum, place) => ({
      ...sum,
      color: categoryMapper.mapCatIdToColor(sum.catId) + (place ? `${Math.max(1, 10 - place)}a` : ''),
    }))
  return { sums, total: isCategory ? (sums[0]?.value ?? 0) : whole, whole }
}

/** One step back from a group or category. */
export const outOf = (side: Side, open: number, categories: PfmCategory[]) =>
  side === 'incomes' || isGroup(open) || !open ? null : find(open, categories).parentCat.catId
