import { dayjs } from '../../../core/dates'
import type { InvestmentAccountDetail } from '../records'

/** Stocks and bonds as they are now, in whole per cent; as they are planned while nothing is held. */
export function currentSplit({ portfolio, ledraData, strategy_ratio }: InvestmentAccountDetail) {
  const balance = Object.keys(portfolio).length && ledraData?.strategy?.balance
  return (balance ? balance.split('/') : targetSplit(strategy_ratio)).map((share) => Math.round(Number(share)))
}
export const targetSplit = (ratio: number) => [ratio * 10, 100 - ratio * 10]

/** How much of the planned time has run, in per cent. */
export function horizonRun({ created_at, years_planned }: InvestmentAccountDetail) {
  const months = dayjs().diff(created_at, 'month')
  return years_planned ? Math.min(100, (months / (years_planned * 12)) * 100) : 100
}
/** How near the value has come to the target, in per cent. */
export const targetReached = ({ amount, target_amount }: InvestmentAccountDetail) =>
  target_amount ? Math.min(1, amount / target_amount) * 100 : 0
