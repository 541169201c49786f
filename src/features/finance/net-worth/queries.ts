import { useMoneyAnswer } from '../money-answer'
import { netWorthApi } from './api'

export const useNetWorth = () => useMoneyAnswer(['tovrikNetworth'], netWorthApi.getDashboard)
