import type { Routes } from '../routes.ts'
import { analysis } from './analysis.ts'
import { banks } from './banks.ts'
import { budgets } from './budgets.ts'
import { categories } from './categories.ts'
import { consents } from './consents.ts'
import { networth } from './networth.ts'
import { products } from './products.ts'
import { rules } from './rules.ts'
import { splits } from './splits.ts'
import { transactions } from './transactions.ts'
import { wallets } from './wallets.ts'

/** The finance server, with the data of the coach. */
export const finance: Routes = {
  ...products,
  ...wallets,
  ...banks,
  ...consents,
  ...transactions,
  ...splits,
  ...categories,
  ...rules,
  ...budgets,
  ...analysis,
  ...networth,
}
