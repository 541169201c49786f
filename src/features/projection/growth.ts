import { dayjs } from '../../core/dates'

/** By how much money grows in a month: 1.004 is 0.4 %. */
type Factors = Record<'min' | 'avg' | 'max', number>
/** By the horizon in years, and by the share of stocks in tenths. */
export interface PredictionCoefficients {
  years: Record<string, { byRatio: Record<string, Partial<Factors>> }>
}

export interface Plan {
  investmentType: string
  initialInvestment?: number
  /** Of an annuity: the rent that is paid out each month. */
  monthlyContribution?: number
  /** In years. */
  investmentHorizon: number
  /** Of the horizon, in months. */
  passedMonths?: number
}
/** The first day of a month, in seconds, and what the plan may be worth then. */
export interface ProjectionPoint extends Factors {
  x: number
  /** Paid in until then. */
  deposits?: number
  /** Of an annuity: the month's rent, and all rent until then. */
  withdrawMonthly?: number
  withdraws?: number
  /** Of the service's own points: each month. */
  pension?: number
}

const INFLATION = 1.02
const PENSION_RATE = 0.00530805068311277

const within = (value: number, least: number, most: number) => Math.min(Math.max(value, least), most)

/** Horizons beyond the table count as its last one. Where the table says nothing, nothing grows. */
export function getStrategyData({ years }: PredictionCoefficients, tenths: number, horizon: number): Factors {
  const row = years[within(horizon, 1, Object.keys(years).length)]?.byRatio[tenths]
  return { min: row?.min || 1, avg: row?.avg || 1, max: row?.max || 1 }
}

export function calcPredicted(once: number, monthly: number, factor: number, months: number) {
  if (!months) return once
  const growth = factor ** months
  const deposits = factor === 1 ? months : (growth - 1) / (factor - 1)
  return Math.round(Math.round(once) * growth + monthly * deposits)
}

/** What is left while a rent is paid out that grows with the prices. */
export function calcPredictedAnnuity(once: number, rent: number, factor: number, months: number) {
  const prices = INFLATION ** (1 / 12)
  const growth = factor ** months
  const paid = factor === 1 ? months : (growth - prices ** months) / (factor - prices)
  return Math.max(0, Math.round(once * growth - rent * paid))
}

/** Month by month from the month after next. `share`: of stocks, in per cent. */
export function calcGraphValues(plan: Plan, coefficients: PredictionCoefficients, share: number): ProjectionPoint[] {
  const { investmentHorizon, passedMonths = 0 } = plan
  const [once, monthly] = [plan.initialInvestment || 0, plan.monthlyContribution || 0]
  const isAnnuity = plan.investmentType === 'annuity'
  const value = isAnnuity ? calcPredictedAnnuity : calcPredicted
  const factors = getStrategyData(coefficients, share / 10, investmentHorizon)
  const months = within(investmentHorizon, 1, 99) * 12 - passedMonths
  const today = dayjs()
  // not by dayjs: hundreds of them are made anew while a finger moves the slider
  const firstOf = (month: number) => new Date(today.year(), today.month() + month, 1).getTime() / 1000
  let withdraws = 0
  return Array.from({ length: Math.max(0, months) }, (_, i) => {
    const month = i + 1
    const point = {
      x: firstOf(month + 1),
      min: value(once, monthly, factors.min, month),
      avg: value(once, monthly, factors.avg, month),
      max: value(once, monthly, factors.max, month),
    }
    if (!isAnnuity) return { ...point, deposits: calcPredicted(once, monthly, 1, month) }
    const withdrawMonthly = point.avg > 0 ? Math.floor(monthly * INFLATION ** Math.floor(i / 12)) : 0
    withdraws += withdrawMonthly
    return { ...point, withdrawMonthly, withdraws }
  })
}

/** What savings give each month when the pension begins in so many years, at today's prices. */
export const pensionOf = (savings: number, years: number) => Math.round((savings * PENSION_RATE) / INFLATION ** years)
