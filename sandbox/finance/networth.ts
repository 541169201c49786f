import { dayOf, midnight, seedDay } from '../days.ts'
import { convert, round, sum, type Currency } from '../money.ts'
import { seedPeople, settled, type Person } from '../people.ts'
import type { Routes } from '../routes.ts'
import { now, type World } from '../world.ts'
import { valueCurrency, valueOf } from '../investment/portfolio.ts'
import { balanceOf, financesOf } from './ledger.ts'

interface NetWorth {
  equity: number
  assets_sum: number
  liabilities_sum: number
  assets: Record<string, Group>
  liabilities: Record<string, Group>
}
/** `sum`, and one entry for each item by its id. */
type Group = Record<string, number | Item>
type Item = { id: number; name: string; category: number; value?: number; debt?: number } & Record<string, unknown>

const currencyCodes: Partial<Record<Currency, number>> = { EUR: 1, CZK: 2, USD: 3, PLN: 4 }
const [linked, atTheFirm] = [6, 7]

function itemsOf(person: Person) {
  const finances = financesOf(person)
  const own = person.profile.currency_code
  const currency = currencyCodes[own]
  const assets: Item[] = finances.assets.map((asset) => ({
    currency,
    ...asset,
    ...(typeof asset.limitedness_date === 'string' && { limitedness_date: midnight(asset.limitedness_date) }),
  }))
  const liabilities: Item[] = finances.liabilities.map((liability) => ({ currency, ...liability }))
  for (const product of finances.products) {
    const { id, name } = product
    const balance = convert(balanceOf(finances, product), product.currency, own)
    if (balance < 0) liabilities.push({ id, name, debt: -balance, currency, category: linked })
    else assets.push({ id, name, value: balance, currency, category: linked })
  }
  for (const account of person.accounts) {
    if (account.type === 'insurance') continue
    const name = `${account.number} - ${account.name}`
    const value = convert(valueOf(account), valueCurrency(account), own)
    assets.push({ id: account.id, name, value, currency, category: atTheFirm })
  }
  return { assets, liabilities }
}

const worth = ({ value, debt }: Item) => Number(value ?? debt)
function grouped(items: Item[]) {
  const groups: Record<string, Group> = {}
  for (const item of items) {
    const group = (groups[item.category] ??= { sum: 0 })
    group[item.id] = item
    group.sum = round((group.sum as number) + worth(item))
  }
  return groups
}

const totalOf = (items: Item[]) => sum(items.map(worth))
const equityOf = ({ assets, liabilities }: ReturnType<typeof itemsOf>) => round(totalOf(assets) - totalOf(liabilities))

/** The end of each past month as it was when the world was made, and today. */
function historyOf(world: World, person: Person) {
  const today = dayOf(now(world))
  const seed = seedPeople.find(({ key }) => key === person.key)
  const atFirst = seed ? equityOf(itemsOf(settled(seed, now(world)))) : 0
  const { history_change } = financesOf(person)
  const past = history_change.map((change, i) => ({
    created_at: `${seedDay(`M${i - history_change.length}/31`, today)} 23:00:00`,
    value: round(atFirst + change),
  }))
  return [...past, { created_at: `${today} 12:00:00`, value: equityOf(itemsOf(person)) }]
}

/** What the client owns and owes. */
export const networth: Routes = {
  'A GET /api/v1/networth/dashboard': ({ person }): NetWorth => {
    const items = itemsOf(person)
    const { assets, liabilities } = items
    return {
      equity: equityOf(items),
      assets_sum: totalOf(assets),
      liabilities_sum: totalOf(liabilities),
      assets: grouped(assets),
      liabilities: grouped(liabilities),
    }
  },
  'A GET /api/v1/networth/history': ({ world, person, query }) => {
    const from = query.get('date[from]') ?? ''
    const to = query.get('date[to]') ?? '9999'
    return { data: historyOf(world, person).filter(({ created_at }) => created_at >= from && created_at <= `${to} 24`) }
  },
}
