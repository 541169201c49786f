import type { Routes } from '../routes.ts'
import { analysis } from './analysis.ts'
import { budgets } from './budgets.ts'
import { categories } from './categories.ts'
import { consents } from './consents.ts'
import { networth } from './networth.ts'
import { products } from './products.ts'
import { transactions } from './transactions.ts'

/** Everything that the personal-finance service answers. */
export const finance: Routes = {
  ...products,
  ...transactions,
  ...categories,
  ...budgets,
  ...analysis,
  ...networth,
  ...consents,
}
