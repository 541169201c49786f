import type { AccountGraphData } from '../../src/features/accounts/records.ts'
import { addDays, addMonths, dayOf, daysBetween, midnight, type Day } from '../days.ts'
import { convert, round, sum, type Currency } from '../money.ts'
import type { HeldAccount } from '../people.ts'
import type { Call } from '../routes.ts'
import { now, type World } from '../world.ts'
import { depositsOf, figures, rateOf, valueCurrency } from './portfolio.ts'

/** Returns the first and the last day of the requested period. */
export const period = ({ query }: Call) => [query.get('date[from]') ?? '', query.get('date[to]') ?? '9999'] as const

/** Invents the value of an account on each day: a straight line with waves, from the first deposit to today's value. */
function course(account: HeldAccount, today: Day) {
  const first = account.movements.find(([, code]) => code === 'DEP')?.[0] ?? '9999'
  const length = daysBetween(first, today)
  const { value, deposits, rate } = figures(account)
  return {
    first,
    on(day: Day) {
      if (day === today) return { amount: value, deposit: deposits }
      if (day < first) return { amount: 0, deposit: 0 }
      const i = daysBetween(first, day)
      const wave = 0.8 * Math.sin(i / 9) * Math.min(1, (length - i) / 30)
      const deposit = depositsOf(account, day)
      return { amount: round(deposit * (1 + ((rate * i) / length + wave) / 100)), deposit }
    },
  }
}

/** Returns a point for each day (up to two months), week (up to about a year) or month, and the last day. */
function pointsBetween(from: Day, to: Day) {
  const length = daysBetween(from, to)
  const days: Day[] = []
  for (
    let i = 0, day = from;
    day < to;
    i++, day = length > 400 ? addMonths(from, i) : addDays(from, length > 62 ? i * 7 : i)
  )
    days.push(day)
  return [...days, to]
}

export function chart(world: World, accounts: HeldAccount[], currency: Currency, from: Day, to: Day): AccountGraphData {
  const today = dayOf(now(world))
  const courses = accounts.map((account) => ({ ...course(account, today), currency: valueCurrency(account) }))
  const first = courses.map((course) => course.first).sort()[0] ?? '9999'
  const start = from > first ? from : first
  const end = to < today ? to : today
  if (start > end) return {}
  const points = pointsBetween(start, end).map((day) => {
    const values = courses.map((course) => ({ ...course.on(day), currency: course.currency }))
    const amount = sum(values.map((value) => convert(value.amount, value.currency, currency)))
    const deposit = sum(values.map((value) => convert(value.deposit, value.currency, currency)))
    return [midnight(day), { amount, deposit, profit: { pct: rateOf(amount - deposit, deposit) } }]
  })
  return Object.fromEntries(points)
}
