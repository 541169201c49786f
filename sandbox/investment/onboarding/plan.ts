/*
 * Calculates how savings may grow and stores the plan that the client settles on. One formula
 * gives the monthly growth for both the coefficient table and the pension calculation. The pension
 * graph works for a pending onboarding as well as for an opened account, and lets the query try
 * out other amounts without saving them. Saving happens only in the portfolio step.
 */
import type { PredictionCoefficients, ProjectionPoint } from '../../../src/features/projection/growth.ts'
import { addMonths, dayOf } from '../../days.ts'
import { round } from '../../money.ts'
import type { HeldOnboarding } from '../../people.ts'
import type { Routes } from '../../routes.ts'
import { now } from '../../world.ts'
import { planHash, planOf } from '../account-plan.ts'
import { finish, onboardingOf, openOnboarding } from './record.ts'

/** The monthly growth, for the years of a plan and its share of stocks (`ratio`, in tenths). */
const factors = (years: number, ratio: number) => ({
  min: round(1.0005 + 0.0001 * ratio, 5),
  avg: round(1.002 + 0.0004 * ratio + 0.00001 * years, 5),
  max: round(1.003 + 0.0006 * ratio + 0.00002 * years, 5),
})
/**
 * Both ends are included: from 1 to 30 gives 30 entries.
 */
const numbered = <T>(from: number, to: number, value: (i: number) => T) =>
  Object.fromEntries(Array.from({ length: to - from + 1 }, (_, i) => [from + i, value(from + i)]))
export const growthTable: PredictionCoefficients = {
  years: numbered(1, 30, (years) => ({ byRatio: numbered(0, 10, (ratio) => factors(years, ratio)) })),
}

type PensionPlan = Pick<HeldOnboarding, 'onetime_amount' | 'monthly_amount' | 'strategy_ratio' | 'years_planned'>

/** Returns the possible savings of a pension plan after a number of months. */
export function peppSavings(plan: PensionPlan, type: string, month: number) {
  const { onetime_amount = 0, monthly_amount = 0, strategy_ratio = 10, years_planned = 0 } = plan
  // Longer plans use the growth of 30 years, the last row of the table. A missing ratio counts as
  // 10.
  const growth = factors(Math.min(years_planned, 30), strategy_ratio)
  // Current prices take off 2 % inflation a year: after 24 months the savings are divided by
  // 1.0404.
  const prices = type === 'CURRENT_PRICES' ? 1.02 ** (month / 12) : 1
  // The deposit grows from the start, and each monthly payment counts from the end of its month.
  // With 1000 at once, 100 a month and a factor of 1.001, two months give 1002.001 + 200.1 =
  // 1202.101. The factor must not be 1, or the division fails; `factors` starts at 1.0005 for
  // ratio 0.
  const value = (factor: number) =>
    (onetime_amount * factor ** month + (monthly_amount * (factor ** month - 1)) / (factor - 1)) / prices
  return { min: value(growth.min), avg: value(growth.avg), max: value(growth.max) }
}
/** Returns the monthly pension that the savings pay for. */
export const pensionOf = (savings: number) => savings * 0.00530805068311277

function peppPoints(plan: PensionPlan, type: string, time: number): ProjectionPoint[] {
  const { onetime_amount = 0, monthly_amount = 0, years_planned = 0 } = plan
  const thisMonth = `${dayOf(time).slice(0, 7)}-01`
  // One point for each month, so a plan of 10 years has 120 points, and a plan without years has
  // none.
  return Array.from({ length: 12 * years_planned }, (_, i) => {
    const month = i + 1
    const { min, avg, max } = peppSavings(plan, type, month)
    // The first point lies two months after the start of this month: in March it is 1 May.
    // Deposits are the plain sum paid in, also when the savings are shown in current prices.
    return {
      x: Date.parse(addMonths(thisMonth, month + 1)),
      min: Math.round(min),
      avg: Math.round(avg),
      max: Math.round(max),
      deposits: Math.round(onetime_amount + monthly_amount * month),
      pension: Math.round(pensionOf(Math.round(avg))),
    }
  })
}

/** The second step: the projection, and the client's own plan. */
export const plan: Routes = {
  'G GET /api/v1/portfolio/prediction/coefficients/{product_key}': () => growthTable,

  'GET /api/v1/onboarding/{id_hash}/pepp/projection/graph-values/{type}'(call) {
    // The hash may belong to an account that is already open, so accounts are searched before the
    // onboarding.
    const account = call.world.people
      .flatMap(({ accounts }) => accounts)
      .find((held) => planHash(held) === call.params.id_hash)
    const stored = account ? planOf(account) : openOnboarding(call).onboarding
    // Names missing from the query are left out instead of becoming 0, so the stored values stay
    // in force.
    const asked = ['onetime_amount', 'monthly_amount', 'strategy_ratio']
      .filter((name) => call.query.has(name))
      .map((name) => [name, Number(call.query.get(name))])
    // The asked values come last and win over the stored ones, in a copy that leaves the held plan
    // alone.
    return peppPoints({ ...stored, ...Object.fromEntries(asked) }, call.params.type!, now(call.world))
  },

  'G POST /api/v1/onboarding/{id_hash}/portfolio': {
    takes:
      'portfolio_name strategy_ratio years_planned onetime_amount expected_avg expected_min expected_max ' +
      'target_amount monthly_amount monthly_withdraw',
    answer(call) {
      const { onboarding, person } = openOnboarding(call)
      const { portfolio_name, strategy_ratio, years_planned, onetime_amount, monthly_amount } = call.body
      // Of the accepted fields just these five are stored, so a `target_amount` sent here doesn't
      // replace the held one.
      Object.assign(onboarding, { portfolio_name, strategy_ratio, years_planned, onetime_amount, monthly_amount })
      finish(onboarding, 'plan')
      return { data: onboardingOf(call, onboarding, person) }
    },
  },
}
