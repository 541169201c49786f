export { netWorthApi, type NetWorthDashboard } from './api'
