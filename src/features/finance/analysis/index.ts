export { analysisApi, type AnalysisRow } from './api'
export { useFinancialAnalysisStore } from './store'
