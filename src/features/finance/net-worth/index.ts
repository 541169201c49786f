export type { NetWorthDashboard } from './records'
export { netWorthApi } from './api'
