import { pfm } from '../server'
import type { PfmCategory } from './records'

export const categoriesApi = {
  categories: async () => (await pfm.getPage<{ data: PfmCategory[] }>('/api/v1/pfm/categories')).data,
}
