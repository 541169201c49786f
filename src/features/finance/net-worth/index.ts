export type { NetWorthDashboard } from './records'
export { netWorthApi } from './api'
export { useNetWorth } from './queries'
