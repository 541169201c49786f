import { ensure } from '../../../core/http'
import { pfm } from '../service'

/** This month in the client's currency; expenses are below 0. */
export interface FinancialStatements {
  totalBalance: number
  totalIncomes: number
  totalExpenses: number
}

export const pfmDashboardApi = {
  getFinancialStatements: async () => {
    const reply = await pfm.get<FinancialStatements>('/api/v1/financialstatements')
    ensure(reply.totalBalance !== undefined)
    return reply
  },
}
