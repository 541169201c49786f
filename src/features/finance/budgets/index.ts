export type * from './records'
export { useBudgetsStore } from './store'
