import { useCachedQuery } from '../../../core/query'
import { pfmDashboardApi } from './api'

export const useFinancialStatements = () =>
  useCachedQuery(() => ({
    queryKey: ['money', 'statements'],
    queryFn: pfmDashboardApi.getFinancialStatements,
  }))
