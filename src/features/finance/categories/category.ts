import { t, tServer } from '../../../core/texts'
import type { CategoryGroup } from './records'

/** The client's own categories may end in 0 as well. */
export const isGroup = (id: number) => id >= 10 && id <= 110 && id % 10 === 0

/** The name of a category whose record is at hand; the client's own ones stay as they were typed. */
export function categoryName(cat?: CategoryGroup | null) {
  if (!cat?.catId) return t('Žiadna kategória')
  return cat.catId < 500 ? tServer(cat.catKey) : cat.catKey
}

/** Asks for the payments of a category or of a whole group; 0 are those without one. */
export const categoryQuery = (id: number) => `&${isGroup(id) ? 'parentCatId' : 'catId'}=${id}`
