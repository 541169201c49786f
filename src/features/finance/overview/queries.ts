import { useMoneyAnswer } from '../money-answer'
import { pfmDashboardApi } from './api'

export const useFinancialStatements = () =>
  useMoneyAnswer(['tovrikFinancialStatements'], pfmDashboardApi.getFinancialStatements)
