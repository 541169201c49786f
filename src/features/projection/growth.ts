import { dayjs } from '../../core/dates'

/** The monthly growth factor: 1.004 means 0.4 %. */
type Factors = Record<'min' | 'avg' | 'max', number>
/** `years`: by the horizon in years. `byRatio`: by the share of stocks, from 0 to 10. */
export interface PredictionCoefficients {
  years: Record<string, { byRatio: Record<string, Partial<Factors>> }>
}

export interface Plan {
  investmentType: string
  initialInvestment?: number
  /** For an annuity: the monthly payout. */
  monthlyContribution?: number
  /** In years. */
  investmentHorizon: number
  /** How many months of the horizon have passed. */
  passedMonths?: number
}
/** The expected value of a plan on the first day of a month. `x` is that day in seconds. */
export interface ProjectionPoint extends Factors {
  x: number
  /** The total of the deposits until this month. */
  deposits?: number
  /** For an annuity: this month's payout, and the total of all payouts. */
  withdrawMonthly?: number
  withdraws?: number
  /** The monthly pension. Only in points from the server. */
  pension?: number
}

const INFLATION = 1.02
const PENSION_RATE = 0.00530805068311277

const within = (value: number, least: number, most: number) => Math.min(Math.max(value, least), most)

/** Horizons that are too long use the last row. Missing values mean no growth. `tenths`: the share of stocks. */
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

/** The remaining value of an annuity. Its payouts increase with inflation. */
export function calcPredictedAnnuity(once: number, rent: number, factor: number, months: number) {
  const prices = INFLATION ** (1 / 12)
  const growth = factor ** months
  const paid = factor === 1 ? months : (growth - prices ** months) / (factor - prices)
  return Math.max(0, Math.round(once * growth - rent * paid))
}

/** One point for each month, starting with the month after next. `share`: the share of stocks in per cent. */
export function calcGraphValues(plan: Plan, coefficients: PredictionCoefficients, share: number): ProjectionPoint[] {
  const { investmentHorizon, passedMonths = 0 } = plan
  const [once, monthly] = [plan.initialInvestment || 0, plan.monthlyContribution || 0]
  const isAnnuity = plan.investmentType === 'annuity'
  const value = isAnnuity ? calcPredictedAnnuity : calcPredicted
  const factors = getStrategyData(coefficients, share / 10, investmentHorizon)
  const months = within(investmentHorizon, 1, 99) * 12 - passedMonths
  const today = dayjs()
  // dayjs is too slow here: hundreds of dates are created again while the client moves the slider.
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

/** The monthly pension from `savings`, in today's prices, if the pension starts in `years` years. */
export const pensionOf = (savings: number, years: number) => Math.round((savings * PENSION_RATE) / INFLATION ** years)
