export type * from './records'
export { budgetsApi } from './api'
export { useBudgetsStore } from './store'
