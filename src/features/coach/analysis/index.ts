export type { AnalysisRow } from './api'
export { expenseGroups } from './groups'
export { useExpenses } from './queries'
export { useFinancialAnalysisStore } from './store'
