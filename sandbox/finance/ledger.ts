import { dayOf, type Day } from '../days.ts'
import { convert, sum, type Currency } from '../money.ts'
import type { Finances, Payment, Person } from '../people.ts'
import seed from '../seed.json' with { type: 'json' }
import { Refusal, refuse } from '../routes.ts'
import { nextId, now, type World } from '../world.ts'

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

/** With the divided ones, which are in no list. */
export const everyPayment = (finances: Finances) => [
  ...payments(finances),
  ...(finances.splits ?? []).map(({ parent }) => parent),
]
/** The payment that an address names. */
export const paymentOf = (finances: Finances, { id }: Record<string, string>) =>
  everyPayment(finances).find((payment) => payment[0] === Number(id)) ?? refuse(404, 'Platba sa nenašla.')

/** Above all ids of the seed. */
export const newId = (world: World) => 10_000 + nextId(world)

export const walletOf = ({ products }: Finances, id: number | string) =>
  products.find((product) => product.id === Number(id) && product.type === 'cash')
/** Its payments go with it. */
export function removeAccount(finances: Finances, { id }: Product) {
  finances.products = finances.products.filter((product) => product.id !== id)
  finances.transactions = finances.transactions.filter(([, , account]) => account !== id)
  finances.splits = finances.splits?.filter(({ parent: [, , account] }) => account !== id)
}
export const refuseAccount = () => refuse(422, { accId: ['Vyberte hotovostný účet.'] })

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

export const matches = ([, text, contains]: Finances['rules'][number], name: string) =>
  contains ? name.toLowerCase().includes(text.toLowerCase()) : name === text
export const betweenOwnAccounts = [82, 116]

/** A payment as the bank books it: sorted by the client's rules, and only what is no mere transfer counts. */
export function book(world: World, finances: Finances, account: number, name: string, amount: number) {
  const category = categoryByRules(finances, name)
  const counts = !betweenOwnAccounts.includes(category) || finances.internal_transfers?.computable
  finances.transactions.push([newId(world), dayOf(now(world)), account, name, amount, category, counts ? 1 : 0])
}

/** The service works on a change of what counts until then. */
export const aWhile = (world: World) => now(world) + 5000
export function refuseNothingNew(): never {
  throw new Refusal(422, { 'already-set': true })
}

/** What the client's own rules say about a new payment; 0 when none fits. The newest wins. */
const categoryByRules = ({ rules }: Finances, name: string) => rules.findLast((rule) => matches(rule, name))?.[3] ?? 0
