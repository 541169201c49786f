import { pfmBaseUrl, wHttp } from '../../../core/http'

export interface NetWorthDashboard {
  /** Assets less liabilities. */
  equity: number
  assets_sum: number
  liabilities_sum: number
}

export const netWorthApi = {
  getDashboard: () => wHttp.get_auth_data<NetWorthDashboard>('/api/v1/networth/dashboard', undefined, pfmBaseUrl),
}
