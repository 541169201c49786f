import { t, tServer } from '../../../core/texts'
import { categories, groups } from './names'
import type { CategoryGroup } from './records'

/** Ids of the client's own categories can also end in 0. */
export const isGroup = (id: number) => id >= 10 && id <= 110 && id % 10 === 0

/** The translated name of a built-in category or group. Undefined for other ids. */
export function builtInName(id: number) {
  const name = groups[id]?.[1] ?? categories[id]
  return name && t(name)
}

/** The translated name of a category. The client's own categories keep the name that the client entered. */
export function categoryName(cat?: CategoryGroup | null) {
  if (!cat?.catId) return t('Žiadna kategória')
  return builtInName(cat.catId) ?? (cat.catId < 500 ? tServer(cat.catKey) : cat.catKey)
}

/** The filter for the payments of a category or group. 0: payments without a category. */
export const categoryQuery = (id: number) => `&${isGroup(id) ? 'parentCatId' : 'catId'}=${id}`
