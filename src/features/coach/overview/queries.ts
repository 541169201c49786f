import { useMoneyQuery } from '../money-query'
import { pfmDashboardApi } from './api'

export const useFinancialStatements = () =>
  useMoneyQuery(() => ({
    queryKey: ['tovrikFinancialStatements'],
    queryFn: pfmDashboardApi.getFinancialStatements,
  }))
