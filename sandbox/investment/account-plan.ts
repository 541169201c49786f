import { dayOf, monthsBetween } from '../days.ts'
import { convert } from '../money.ts'
import type { HeldAccount, Person } from '../people.ts'
import { now, type World } from '../world.ts'
import { limitByYears, limitByYield, madeUpAnalysis } from './onboarding/proposal.ts'

/** The id of the plan of an existing account. */
export const planHash = ({ number }: HeldAccount) => `ob-${number}`

/** Returns the planned deposits: the client's last answer, or else the actual deposits. */
export function amountsOf({ movements, monthly_amount, deposit_rate = 1 }: HeldAccount) {
  const [first = 0, ...later] = movements.filter(([, code]) => code === 'DEP').map(([, , amount]) => amount)
  return {
    onetime_amount: Math.round(first / deposit_rate),
    monthly_amount: monthly_amount ?? Math.round((later.at(-1) ?? 0) / deposit_rate),
  }
}
export const planOf = (account: HeldAccount) => ({
  ...amountsOf(account),
  strategy_ratio: account.strategy,
  years_planned: account.years,
})

/** Returns the largest share of stocks (in tenths) for these answers. The pension product has only two strategies. */
export function limitsFor(type: string, answers: Record<string, unknown>, years: number) {
  const isWithoutStocks = ['intelligent_wallet', 'smart_deposit', 'zloty_bond_portfolio'].includes(type)
  const byYield = isWithoutStocks ? 0 : limitByYield(answers)
  const most = type === 'pepp' ? Math.max(8, byYield) : byYield
  return {
    strategy_ratio_limit: type === 'pepp' ? most : Math.min(most, limitByYears(years)),
    strategy_ratio_limit_without_horizont: most,
  }
}

/** Returns the client's last answers. Most accounts of the seed have none: then returns answers that fit the strategy. */
export function answersOf(account: HeldAccount, { profile }: Person): Record<string, unknown> {
  if (account.answers) return account.answers
  const { strategy, type } = account
  const analysis = madeUpAnalysis(type, profile)
  const answers: Record<string, unknown> = 'json' in analysis ? analysis.json : analysis.analytic_questionnaire
  return {
    ...answers,
    expected_annual_yield: strategy > 8 ? 'high' : strategy > 3 ? 'medium' : 'low',
  }
}

export const monthsSpent = ({ opened }: HeldAccount, world: World) => monthsBetween(opened, dayOf(now(world)))

export const inEveryCurrency = (amount: number, from: Parameters<typeof convert>[1]) =>
  Object.fromEntries((['EUR', 'CZK', 'HUF', 'PLN'] as const).map((to) => [to, convert(amount, from, to)]))
