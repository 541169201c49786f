import { rounded } from '../../../core/formats'
import { categoryMapper, type CategoryGroup, isGroup, type PfmCategory } from '../categories'
import type { AnalysisRow } from './api'
import type { Side } from './store'

const incomes = 110
const otherIncomes = 119
const none: CategoryGroup = { catId: 0, catKey: '' } // `categoryName` returns its text

/** Unknown categories count as "no category". */
const find = (id: number | null, categories: PfmCategory[]): Pick<PfmCategory, 'catId' | 'parentCat'> =>
  categories.find(({ catId }) => catId === id) ?? { catId: none.catId, parentCat: none }

/** The total of a category or group. Expenses are negative. */
interface CategorySum {
  catId: number
  value: number
  color: string
}

/** Sums the rows with the same id, largest total first. */
function summed(rows: AnalysisRow[], idOf: (row: AnalysisRow) => number) {
  const sums = new Map<number, number>()
  for (const row of rows) sums.set(idOf(row), rounded((sums.get(idOf(row)) ?? 0) + row.amount))
  return [...sums]
    .map(([catId, value]) => ({ catId, value }))
    .filter(({ value }) => value)
    .sort((a, b) => Math.abs(b.value) - Math.abs(a.value))
}

/** The expenses of each group, largest first. Expenses in a category of incomes are left out. */
export function expenseGroups(rows: AnalysisRow[], categories: PfmCategory[]): (CategorySum & CategoryGroup)[] {
  const groups = [none, ...categories.map(({ parentCat }) => parentCat)]
  return summed(rows, ({ catId }) => find(catId, categories).parentCat.catId)
    .filter(({ catId }) => catId !== incomes)
    .map(({ catId, value }) => ({
      ...groups.find((group) => group.catId === catId)!,
      value,
      color: `var(--cat-${catId === 10 ? '10-chart' : catId})`, // housing has a darker colour in charts
    }))
}

/** The data of one level: a whole side, a group or a category. */
export interface Level {
  sums: CategorySum[]
  /** The amount in the middle of the chart. */
  total: number
  /** 100 % for the shares. */
  whole: number
}

/** `open` is the open group or category. Null means the whole side. */
export function levelOf(side: Side, open: number | null, rows: AnalysisRow[], categories: PfmCategory[]): Level {
  const isSide = side === 'incomes' || open === null
  const group = isGroup(open ?? 0) ? open : find(open, categories).parentCat.catId
  const within = isSide ? rows : rows.filter(({ catId }) => find(catId, categories).parentCat.catId === group)
  const whole = rounded(within.reduce((sum, { amount }) => sum + amount, 0))
  if (side === 'expenses' && isSide) return { sums: expenseGroups(rows, categories), total: whole, whole }

  const isCategory = open !== null && !isGroup(open)
  const sums = summed(within, ({ catId }) => find(catId, categories).catId || (side === 'incomes' ? otherIncomes : 0))
    .filter(({ catId }) => !isCategory || catId === open)
    // Categories have the colour of their group, each one paler than the one before.
    .map((sum, place) => ({
      ...sum,
      color: categoryMapper.mapCatIdToColor(sum.catId) + (place ? `${Math.max(1, 10 - place)}a` : ''),
    }))
  return { sums, total: isCategory ? (sums[0]?.value ?? 0) : whole, whole }
}

/** The level above a group or category. */
export const levelAbove = (side: Side, open: number, categories: PfmCategory[]) =>
  side === 'incomes' || isGroup(open) || !open ? null : find(open, categories).parentCat.catId
