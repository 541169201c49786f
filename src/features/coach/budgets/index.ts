export type * from './records'
export { byGroup, groupOf, plannedTotal } from './figures'
export { openBudget } from './open-budget'
export { useBudgets } from './queries'
