import { midnight } from '../days.ts'
import { convert, round, sum, type Currency } from '../money.ts'
import type { Person } from '../people.ts'
import type { Routes } from '../routes.ts'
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

/** What the client owns and owes. */
export const networth: Routes = {
  'A GET /api/v1/networth/dashboard': ({ person }): NetWorth => {
    const { assets, liabilities } = itemsOf(person)
    const assets_sum = sum(assets.map(worth))
    const liabilities_sum = sum(liabilities.map(worth))
    const equity = round(assets_sum - liabilities_sum)
    return { equity, assets_sum, liabilities_sum, assets: grouped(assets), liabilities: grouped(liabilities) }
  },
}
