import chartDonut from '@phosphor-icons/core/regular/chart-donut.svg?raw'
import scales from '@phosphor-icons/core/regular/scales.svg?raw'
import { computed } from 'vue'
import type { TextKey } from '../../core/texts'
import { useLinkedAccounts } from '../coach/banks'
import { useBudgets } from '../coach/budgets'
import { useNetWorth } from '../coach/net-worth'

interface CoachRow {
  heading: TextKey
  icon: string
  cashValue: number
  /** The value for 100 % of the bar below the amount. */
  totalValue?: number
}

/** What is left of this month's budgets, and the net worth. Empty if the client has no linked accounts. */
export function useCoachRows() {
  const accounts = useLinkedAccounts()
  const hasAccounts = () => Boolean(accounts.data.value?.accounts.length)
  const budgets = useBudgets(hasAccounts)
  const netWorth = useNetWorth(hasAccounts)
  const queries = [accounts, budgets, netWorth]

  const rows = computed((): CoachRow[] | undefined => {
    if (!budgets.data.value || !netWorth.data.value) return
    const { totalValue, totalSpend } = budgets.data.value
    return [
      {
        heading: 'Celkový rozpočet',
        icon: chartDonut,
        cashValue: Math.round(totalValue - totalSpend),
        totalValue: Math.round(totalValue),
      },
      { heading: 'Čistý majetok', icon: scales, cashValue: Math.round(netWorth.data.value.equity) },
    ]
  })
  return {
    rows,
    isLoading: computed(() => queries.some(({ isLoading }) => isLoading.value)),
    error: computed(() => queries.map(({ error }) => error.value).find(Boolean)),
  }
}

/** How much of the bar is filled, in per cent. It is full if more was spent than planned. */
export function filled({ cashValue, totalValue = 0 }: CoachRow) {
  if (cashValue < 0) return 100
  return totalValue && Math.max(0, ((totalValue - cashValue) / totalValue) * 100)
}
