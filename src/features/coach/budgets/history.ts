import { dayjs } from '../../../core/dates'
import { rounded } from '../../../core/formats'

interface Payment {
  amount: number
  postedDate: string
}

/**
 * The total of the payments in each of the last twelve months, and the average of this year's months with payments.
 * Refunds are added like purchases.
 */
export function monthlyHistory(payments: Payment[], today = dayjs()) {
  const sums = new Map<string, number>()
  for (const { amount, postedDate } of payments) {
    const month = postedDate.slice(0, 7)
    sums.set(month, rounded((sums.get(month) ?? 0) + Math.abs(amount)))
  }
  const thisYear = [...sums].filter(([month]) => month.startsWith(today.format('YYYY'))).map(([, sum]) => sum)
  return {
    months: Array.from({ length: 12 }, (_, i) => {
      const month = today.startOf('month').subtract(11 - i, 'month')
      return { month, amount: sums.get(month.format('YYYY-MM')) ?? 0 }
    }),
    average: rounded(thisYear.reduce((a, b) => a + b, 0) / (thisYear.length || 1)),
  }
}

/** Round values for an axis, from 0 to the first value that is not below `highest`. */
export function axisValues(highest: number) {
  const size = 10 ** Math.floor(Math.log10(Math.max(10, highest)))
  const step = [0.5, 1, 2, 5].map((part) => part * size).find((step) => highest / step <= 3)!
  return Array.from({ length: Math.max(1, Math.ceil(highest / step)) + 1 }, (_, i) => i * step)
}
