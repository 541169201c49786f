import { useMoneyAnswer } from '../money-answer'
import { budgetsApi } from './api'

export const useBudgets = () => useMoneyAnswer(['tovrikBudgets'], async () => (await budgetsApi.getBudgets()).result)
