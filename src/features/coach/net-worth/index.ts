export type { NetWorthDashboard } from './records'
export { useNetWorth } from './queries'
