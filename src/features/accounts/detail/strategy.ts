import { dayjs } from '../../../core/dates'
import type { InvestmentAccountDetail } from '../records'

/** The current shares of stocks and bonds in whole per cent, or the planned ones if the account has no holdings. */
export function currentSplit({ portfolio, ledraData, strategy_ratio }: InvestmentAccountDetail) {
  const balance = Object.keys(portfolio).length && ledraData?.strategy?.balance
  return (balance ? balance.split('/') : targetSplit(strategy_ratio)).map((share) => Math.round(Number(share)))
}
export const targetSplit = (ratio: number) => [ratio * 10, 100 - ratio * 10]

/** How much of the planned time has passed, in per cent. */
export function horizonPercent({ created_at, years_planned }: InvestmentAccountDetail) {
  const months = dayjs().diff(created_at, 'month')
  return years_planned ? Math.min(100, (months / (years_planned * 12)) * 100) : 100
}
/** The current value in per cent of the target amount, at most 100. */
export const targetPercent = ({ amount, target_amount }: InvestmentAccountDetail) =>
  target_amount ? Math.min(1, amount / target_amount) * 100 : 0
