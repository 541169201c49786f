import type {
  AssetLiability,
  NetWorthCategoryGroup,
  NetWorthDashboard,
  NetWorthHistoryPoint,
} from '../../src/features/coach/net-worth/records.ts'
import { addDays, addMonths, dayOf, midnight, type Day } from '../days.ts'
import { convert, round, sum, type Currency } from '../money.ts'
import type { Person } from '../people.ts'
import { refuse, type Route, type Routes, type SignedCall } from '../routes.ts'
import { now, type World } from '../world.ts'
import { valueCurrency, valueOf } from '../investment/portfolio.ts'
import { balanceOf, financesOf, newId, ownFinances } from './ledger.ts'

/** An item has the position of its currency in this list, starting with 1. */
const currencies: Currency[] = ['EUR', 'CZK', 'USD', 'PLN']
/** Categories of accounts at other banks and at the firm. The client can't add items to them. */
const [linked, atTheFirm] = [6, 7]

function itemsOf(person: Person) {
  const finances = financesOf(person)
  const own = person.profile.currency_code
  const currency = currencies.indexOf(own) + 1 || undefined
  const assets: AssetLiability[] = finances.assets.map((asset) => ({
    currency,
    ...asset,
    ...(typeof asset.limitedness_date === 'string' && {
      limitedness_date: midnight(asset.limitedness_date.slice(0, 10)),
    }),
  }))
  const liabilities: AssetLiability[] = finances.liabilities.map((liability) => ({ currency, ...liability }))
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

function netWorthOf(person: Person): NetWorthDashboard {
  const own = person.profile.currency_code
  const worth = ({ value, debt, currency }: AssetLiability) =>
    convert(Number(value ?? debt), currencies[Number(currency) - 1] ?? own, own)
  function grouped(items: AssetLiability[]) {
    const groups: Record<string, NetWorthCategoryGroup> = {}
    for (const item of items) {
      const group = (groups[item.category] ??= { sum: 0 })
      group[item.id] = item
      group.sum = sum([group.sum, worth(item)])
    }
    return groups
  }
  const { assets, liabilities } = itemsOf(person)
  const assets_sum = sum(assets.map(worth))
  const liabilities_sum = sum(liabilities.map(worth))
  const equity = round(assets_sum - liabilities_sum)
  return { equity, assets_sum, liabilities_sum, assets: grouped(assets), liabilities: grouped(liabilities) }
}

/** Returns the stored values, and today's. */
function historyOf(world: World, person: Person): NetWorthHistoryPoint[] {
  const today = dayOf(now(world))
  const past = (person.net_worth ?? []).filter(([day]) => day < today)
  return [
    ...past.map(([day, value]) => ({ created_at: `${day} 23:00:00`, value })),
    { created_at: `${today} 12:00:00`, value: netWorthOf(person).equity },
  ]
}

/** Returns `from`, and the last day of each month that ended between the two days. */
function daysToStore(from: Day, today: Day) {
  const days = [from]
  for (let months = 1; ; months++) {
    const lastDay = addDays(addMonths(`${from.slice(0, 7)}-01`, months), -1)
    if (lastDay >= today) return days
    if (lastDay > from) days.push(lastDay)
  }
}
/** Called before each request: stores everybody's net worth if a day has ended since the last request. */
export function storeNetWorth(world: World) {
  const [from, today] = [world.day, dayOf(now(world))]
  world.day = today
  if (from >= today) return
  for (const person of world.people) {
    const { equity, assets, liabilities } = netWorthOf(person)
    if (!Object.keys({ ...assets, ...liabilities }).length) continue
    const earlier = (person.net_worth ?? []).filter(([day]) => day < from)
    person.net_worth = [...earlier, ...daysToStore(from, today).map((day): [Day, number] => [day, equity])]
  }
}

type Kind = 'assets' | 'liabilities'

/** Leaves out the fields that only the form needs. */
function itemFrom(body: any, id: number): any {
  if (body.category >= linked) refuse(422, { category: ['Túto kategóriu vytvára služba.'] })
  const ignored = ['isAsset', 'isEdit', 'stepsBack', ...('debt' in body ? ['value'] : [])]
  const fields = Object.entries(body).filter(([name]) => !ignored.includes(name))
  return { ...Object.fromEntries(fields), id }
}
function findItem({ person, params }: SignedCall, kind: Kind) {
  const items = financesOf(person)[kind]
  const index = items.findIndex(({ id }) => id === Number(params.id))
  return index < 0 ? refuse(404, 'Položka sa nenašla.') : { items, index }
}

const add = (kind: Kind): Route => ({
  takes: '*',
  answer: ({ world, person, body }) => void ownFinances(person)[kind].push(itemFrom(body, newId(world))),
})
const change = (kind: Kind): Route => ({
  takes: '*',
  answer(call) {
    const { items, index } = findItem(call, kind)
    items[index] = itemFrom(call.body, items[index]!.id)
  },
})
const remove = (kind: Kind): Route => {
  return (call) => {
    const { items, index } = findItem(call, kind)
    items.splice(index, 1)
  }
}

export const networth: Routes = {
  'A GET /api/v1/networth/dashboard': ({ person }) => netWorthOf(person),
  'A GET /api/v1/networth/history': ({ world, person, query }) => {
    const from = query.get('date[from]') ?? ''
    const to = query.get('date[to]') ?? '9999'
    return { data: historyOf(world, person).filter(({ created_at }) => created_at >= from && created_at <= `${to} 24`) }
  },
  'A POST /api/v1/networth/assets': add('assets'),
  'A PUT /api/v1/networth/assets/{id}': change('assets'),
  'A DELETE /api/v1/networth/assets/{id}': remove('assets'),
  'A POST /api/v1/networth/liabilities': add('liabilities'),
  'A PUT /api/v1/networth/liabilities/{id}': change('liabilities'),
  'A DELETE /api/v1/networth/liabilities/{id}': remove('liabilities'),
}
