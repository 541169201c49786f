export { analysisApi, type AnalysisRow } from './api'
export { expenseGroups } from './groups'
export { useFinancialAnalysisStore } from './store'
