import seed from '../seed.json' with { type: 'json' }
import type { Routes } from '../routes.ts'
import { categoryOf, financesOf, type Category } from './ledger.ts'

interface Listed extends Category {
  catName: string
  parentCatId: number
  parentCat: Category
}

export const categories: Routes = {
  'A GET /api/v1/pfm/categories': ({ person }) => {
    const finances = financesOf(person)
    const own = (finances.categories ?? []).map(([id]) => id)
    const data = [...seed.categories.map(([id]) => id as number), ...own].map((id): Listed => {
      const { catId, catKey, parentCat } = categoryOf(finances, id)!
      return {
        catId,
        catKey,
        catName: own.includes(id) ? catKey : '',
        parentCatId: parentCat!.catId,
        parentCat: parentCat!,
      }
    })
    return { data }
  },
}
