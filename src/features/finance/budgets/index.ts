export type * from './records'
export { budgetsApi } from './api'
export { plannedTotal } from './figures'
export { useBudgetsStore } from './store'
