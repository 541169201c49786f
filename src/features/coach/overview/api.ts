import { ensure } from '../../../core/http'
import { pfm } from '../server'

/** This month's totals in the client's currency. Expenses are negative. */
export interface FinancialStatements {
  totalBalance: number
  totalIncomes: number
  totalExpenses: number
}

export const pfmDashboardApi = {
  getFinancialStatements: async () => {
    const response = await pfm.get<FinancialStatements>('/api/v1/financialstatements')
    ensure(response.totalBalance !== undefined)
    return response
  },
}
