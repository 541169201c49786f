import chartDonut from '@phosphor-icons/core/regular/chart-donut.svg?raw'
import scales from '@phosphor-icons/core/regular/scales.svg?raw'
import { useQuery } from '@tanstack/vue-query'
import type { TextKey } from '../../core/texts'
import { pfmProductsApi } from '../finance/banks'
import { budgetsApi } from '../finance/budgets'
import { netWorthApi } from '../finance/net-worth'

export interface CoachRow {
  heading: TextKey
  icon: string
  cashValue: number
  /** What a bar below the amount relates to. */
  totalValue?: number
}

/** What is left of this month's budgets, and the net worth. Nothing for a client without linked accounts. */
export async function loadCoachRows(): Promise<CoachRow[]> {
  const { response } = await pfmProductsApi.accounts()
  if (!response?.accounts?.length) return []
  const { totalValue, totalSpend } = (await budgetsApi.getBudgets()).result
  const { equity } = await netWorthApi.getDashboard()
  return [
    {
      heading: 'Celkový rozpočet',
      icon: chartDonut,
      cashValue: Math.round(totalValue - totalSpend),
      totalValue: Math.round(totalValue),
    },
    { heading: 'Čistý majetok', icon: scales, cashValue: Math.round(equity) },
  ]
}

export const useCoachRows = () => useQuery({ queryKey: ['coachRows'], queryFn: loadCoachRows })

/** How much of the bar is filled, in per cent: what is spent, and all of it once more is spent than planned. */
export function filled({ cashValue, totalValue = 0 }: CoachRow) {
  if (cashValue < 0) return 100
  return totalValue && Math.max(0, ((totalValue - cashValue) / totalValue) * 100)
}
