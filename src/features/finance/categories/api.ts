import { pfm } from '../service'
import type { PfmCategory } from './records'

export const categoriesApi = {
  categories: () => pfm.getPage<{ data: PfmCategory[] }>('/api/v1/pfm/categories'),
}
