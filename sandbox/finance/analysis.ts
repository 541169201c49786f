import { convert, sum } from '../money.ts'
import type { Routes } from '../routes.ts'
import { balanceOf, counted, financesOf } from './ledger.ts'

/** Where the money comes from and goes. */
export const analysis: Routes = {
  'A GET /api/v1/financialstatements': ({ world, person }) => {
    const finances = financesOf(person)
    const balances = finances.products.map((product) =>
      convert(balanceOf(finances, product), product.currency, person.profile.currency_code),
    )
    const amounts = counted(world, person).map(([, amount]) => amount)
    return {
      totalBalance: sum(balances),
      totalIncomes: sum(amounts.filter((amount) => amount > 0)),
      totalExpenses: sum(amounts.filter((amount) => amount < 0)),
    }
  },
}
