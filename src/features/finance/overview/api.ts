import { pfm } from '../service'

/** This month in the client's currency; expenses are below 0. */
export interface FinancialStatements {
  totalBalance: number
  totalIncomes: number
  totalExpenses: number
}

export const pfmDashboardApi = {
  getFinancialStatements: () => pfm.get<FinancialStatements>('/api/v1/financialstatements'),
}
