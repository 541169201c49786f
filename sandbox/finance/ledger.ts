import { dayOf, type Day } from '../days.ts'
import { convert, sum, type Currency } from '../money.ts'
import type { Finances, Payment, Person } from '../people.ts'
import seed from '../seed.json' with { type: 'json' }
import { now, type World } from '../world.ts'

export type Product = Finances['products'][number]

const none: Finances = {
  products: [],
  transactions: [],
  pending: [],
  budgets: [],
  rules: [],
  consents: [0, 0, 0],
  assets: [],
  liabilities: [],
  history_change: [],
}
/** Nothing linked yet reads as empty lists. */
export const financesOf = ({ finance }: Person) => finance ?? none
/** For whoever is about to write. */
export const ownFinances = (person: Person) => (person.finance ??= structuredClone(none))

/** Booked payments; of a divided one the parts, not the whole. */
export const payments = ({ transactions, splits = [] }: Finances): Payment[] => [
  ...transactions,
  ...splits.flatMap(({ parts }) => parts),
]

export const balanceOf = (finances: Finances, { id, opening }: Product) =>
  sum([
    opening,
    ...payments(finances)
      .filter(([, , account]) => account === id)
      .map(([, , , , amount]) => amount),
  ])

export const currencyOf = ({ products }: Finances, account: number): Currency =>
  products.find(({ id }) => id === account)?.currency ?? 'EUR'

export interface AnalysisRow {
  catId: number
  /** In the client's currency. */
  amount: number
  accId: number
}
/** What counts in statements, budgets and analysis; without days, this month until today. */
export function counted(
  world: World,
  person: Person,
  from: Day = `${dayOf(now(world)).slice(0, 7)}-01`,
  to: Day = dayOf(now(world)),
): AnalysisRow[] {
  const finances = financesOf(person)
  const left = finances.products.filter(({ computable }) => !computable).map(({ id }) => id)
  return payments(finances)
    .filter(([, day, accId, , , , computable]) => computable && day >= from && day <= to && !left.includes(accId))
    .map(([, , accId, , amount, catId]) => ({
      catId,
      amount: convert(amount, currencyOf(finances, accId), person.profile.currency_code),
      accId,
    }))
}

export interface Category {
  catId: number
  catKey: string
}
/** A category with its group; groups have none, and 96 stands among the financial ones. */
export function categoryOf(finances: Finances, id: number): (Category & { parentCat?: Category }) | undefined {
  const groups = seed.category_groups as Record<string, string>
  if (groups[id]) return { catId: id, catKey: groups[id] }
  const own = finances.categories?.find(([category]) => category === id)
  const key = own?.[1] ?? (seed.categories as [number, string][]).find(([category]) => category === id)?.[1]
  if (!key) return undefined
  const group = own?.[2] ?? (id === 96 ? 80 : Math.floor(id / 10) * 10)
  return { catId: id, catKey: key, parentCat: { catId: group, catKey: groups[group]! } }
}

/** What the client's own rules say about a new payment; 0 when none fits. */
export const categoryByRules = ({ rules }: Finances, name: string) =>
  rules.find(([, text, contains]) =>
    contains ? name.toLowerCase().includes(text.toLowerCase()) : name === text,
  )?.[3] ?? 0
