import type { FinancialStatements } from '../../src/features/coach/overview/api.ts'
import { convert, sum } from '../money.ts'
import type { Routes, SignedCall } from '../routes.ts'
import { balanceOf, counted, financesOf, type CountedPayment } from './ledger.ts'

/** Returns one row for each category and account. Without dates, it includes all payments. */
function analysed({ world, person, query }: SignedCall, isOfSide: (row: CountedPayment) => boolean) {
  const rows: Record<string, CountedPayment> = {}
  for (const row of counted(world, person, query.get('fromDate') ?? '', query.get('toDate') ?? '9999').filter(
    isOfSide,
  )) {
    const known = rows[`${row.catId} ${row.accId}`]
    rows[`${row.catId} ${row.accId}`] = known ? { ...row, amount: sum([known.amount, row.amount]) } : row
  }
  return Object.values(rows)
}

export const analysis: Routes = {
  'A GET /api/v1/financialstatements': ({ world, person }): FinancialStatements => {
    const finances = financesOf(person)
    const balances = finances.products.map((product) =>
      convert(balanceOf(finances, product), product.currency, person.profile.currency_code),
    )
    const amounts = counted(world, person).map(({ amount }) => amount)
    return {
      totalBalance: sum(balances),
      totalIncomes: sum(amounts.filter((amount) => amount > 0)),
      totalExpenses: sum(amounts.filter((amount) => amount < 0)),
    }
  },
  'A GET /api/v1/analysis/expenses': (call) => analysed(call, ({ amount }) => amount < 0),
  'A GET /api/v1/analysis/incomes': (call) => analysed(call, ({ amount }) => amount > 0),
}
