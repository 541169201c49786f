import type { SentPayment, SentPending } from '../../src/features/coach/transactions/records.ts'
import type { Finances, Payment } from '../people.ts'
import type { Routes } from '../routes.ts'
import {
  categoryOf,
  currencyOf,
  everyPayment,
  financesOf,
  paymentOf,
  payments,
  refuseAccount,
  walletOf,
} from './ledger.ts'

export function transactionOf(finances: Finances, payment: Payment): SentPayment {
  const [id, postedDate, accId, name, amount, category, computable] = payment
  const currency = currencyOf(finances, accId)
  const divided = finances.splits?.find(({ parent }) => parent[0] === id)
  const whole = finances.splits?.find(({ parts }) => parts.some(([part]) => part === id))
  return {
    id,
    name: name || null,
    amount,
    currency,
    currency_code: walletOf(finances, accId) ? undefined : currency,
    postedDate,
    computable: Boolean(computable),
    acc: { id: accId, alias: finances.products.find((product) => product.id === accId)!.name },
    accId,
    cat: categoryOf(finances, category),
    split: Boolean(divided),
    parentId: whole?.parent[0] ?? null,
    children: divided?.parts.map((part) => transactionOf(finances, part)),
  }
}

/** Returns the payments that match all conditions of the search. */
function matching(finances: Finances, query: URLSearchParams) {
  const accounts = query.getAll('accId[]').map(Number)
  const [name, type, category, group] = ['name', 'transactionType', 'catId', 'parentCatId'].map((key) => query.get(key))
  const from = query.get('dateFrom') ?? ''
  const to = query.get('dateTo') ?? '9999'
  if (query.get('id')) return everyPayment(finances).filter(([id]) => id === Number(query.get('id')))
  return payments(finances).filter(
    ([, day, account, text, amount, catId]) =>
      day >= from &&
      day <= to &&
      (!accounts.length || accounts.includes(account)) &&
      (!type || (type === '1') === amount > 0) &&
      (!category || catId === Number(category)) &&
      (!group || categoryOf(finances, catId)?.parentCat?.catId === Number(group)) &&
      (!name || text.toLowerCase().includes(name.toLowerCase())),
  )
}

/** For a payment from a bank, only the category and `computable` can change. */
function change(finances: Finances, payment: Payment, body: any) {
  const [id, day, account, name, amount, category, computable] = payment
  const cash = walletOf(finances, account) ? body : {}
  if (cash.accId && !walletOf(finances, cash.accId)) refuseAccount()
  Object.assign(payment, [
    id,
    cash.bookingDate ?? day,
    cash.accId ?? account,
    cash.name ?? name,
    cash.amount ?? amount,
    Number('catId' in body ? body.catId : category),
    Number(body.computable ?? computable),
  ])
}

export const transactions: Routes = {
  'A GET /api/v1/pfm/transactions': ({ person, query }) => {
    const finances = financesOf(person)
    const found = matching(finances, query).sort((a, b) => b[1].localeCompare(a[1]) || b[0] - a[0])
    const size = Number(query.get('perPage') ?? query.get('pageSize') ?? 15)
    const start = (Number(query.get('page') ?? 1) - 1) * size
    const data = found.slice(start, start + size).map((payment) => transactionOf(finances, payment))
    return { data, totalPages: Math.ceil(found.length / size) }
  },
  'A PUT /api/v1/pfm/transactions/{id}': {
    takes: 'name amount catId computable bookingDate accId',
    answer({ person, params, body }) {
      const finances = financesOf(person)
      const payment = paymentOf(finances, params)
      change(finances, payment, body)
      return { data: transactionOf(finances, payment) }
    },
  },
  /** Payments that the banks have not booked yet. */
  'A GET /api/v2/pfm/pending-transactions': ({ person }): SentPending[] => {
    const finances = financesOf(person)
    return finances.pending.map(([made_on, name, clean_description, amount, category], i) => ({
      id: 8001 + i,
      name,
      clean_description,
      amount,
      currency_code: person.profile.currency_code,
      made_on,
      cat: categoryOf(finances, category),
    }))
  },
}
