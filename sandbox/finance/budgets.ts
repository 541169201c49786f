import { sum, type Currency } from '../money.ts'
import type { Person } from '../people.ts'
import type { Routes } from '../routes.ts'
import type { World } from '../world.ts'
import { categoryOf, counted, financesOf, ownFinances } from './ledger.ts'

interface Budget {
  id: number
  value: number
  spent: number
  currency: Currency
  cat: ReturnType<typeof categoryOf>
}

function budgetsOf(world: World, person: Person): Budget[] {
  const finances = financesOf(person)
  const expenses = counted(world, person).filter(({ amount }) => amount < 0)
  return finances.budgets.map(([id, category, value]) => {
    const within = expenses.filter(
      ({ catId }) => catId === category || categoryOf(finances, catId)?.parentCat?.catId === category,
    )
    const spent = -sum(within.map(({ amount }) => amount)) || 0
    return { id, value, spent, currency: person.profile.currency_code, cat: categoryOf(finances, category) }
  })
}

/** Limits for what a month may cost. */
export const budgets: Routes = {
  'A GET /api/v1/pfm/budgets': ({ world, person }) => {
    const budgets = budgetsOf(world, person)
    // a group's budget holds those of its categories already
    const top = budgets.filter(({ cat }) => !budgets.some((other) => other.cat?.catId === cat?.parentCat?.catId))
    const totalValue = sum(top.map(({ value }) => value))
    return { result: { totalValue, totalSpend: sum(top.map(({ spent }) => spent)), budgets } }
  },
  'A DELETE /api/v1/pfm/budgets/{id}': ({ person, params }) => {
    const finances = ownFinances(person)
    finances.budgets = finances.budgets.filter(([id]) => id !== Number(params.id))
    return { success: true }
  },
}
