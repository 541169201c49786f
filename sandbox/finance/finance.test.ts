// @vitest-environment node
import { beforeEach, expect, it } from 'vitest'
import { addDays } from '../days.ts'
import { sum } from '../money.ts'
import { newWorld } from '../testing.ts'
import type { AnalysisRow } from './ledger.ts'

let call: ReturnType<typeof newWorld>
beforeEach(() => {
  call = newWorld()
})
const today = (): string => call('GET /_sandbox/clock').body.now.slice(0, 10)
const get = (path: string, as = 'zuzana') => call(`GET /finance/api${path}`, { as }).body

/** Whatever was written: everything that the service tells about somebody's money fits together. */
function expectAgreement(as = 'zuzana') {
  const month = `fromDate=${today().slice(0, 8)}01&toDate=${today()}`
  const statements = get('/v1/financialstatements', as)
  const { amount } = get('/v2/pfm/products', as).response
  const { assets, liabilities, equity } = get('/v1/networth/dashboard', as)
  expect([amount, sum([assets[6]?.sum ?? 0, -(liabilities[6]?.sum ?? 0)])]).toEqual(
    Array(2).fill(statements.totalBalance),
  )

  const expenses: AnalysisRow[] = get(`/v1/analysis/expenses?${month}`, as)
  const incomes: AnalysisRow[] = get(`/v1/analysis/incomes?${month}`, as)
  const total = (rows: AnalysisRow[]) => sum(rows.map((row) => row.amount))
  expect([total(expenses), total(incomes)]).toEqual([statements.totalExpenses, statements.totalIncomes])

  const groups: Record<number, number> = Object.fromEntries(
    get('/v1/pfm/categories', as).data.map((category: any) => [category.catId, category.parentCatId]),
  )
  for (const { cat, spent } of get('/v1/pfm/budgets', as).result.budgets)
    expect(-total(expenses.filter(({ catId }) => catId === cat.catId || groups[catId] === cat.catId)) || 0).toBe(spent)

  expect(get('/v1/networth/history', as).data.at(-1).value).toBe(equity)
}

it.each(['zuzana', 'tomasz', 'ivana', 'karel', 'reka'])('all figures of %s agree', (person) => {
  expectAgreement(person)
  call('POST /_sandbox/people/zuzana/payments', { body: { account: 1101, name: 'BISTRO POD LIPOU', amount: -9.5 } })
  expectAgreement()
})

it('a payment dated tomorrow is in the balance, not yet in the month', () => {
  const tomorrow = addDays(today(), 1)
  const { finance } = call('GET /_sandbox/people/zuzana').body
  finance.transactions.push([5000, tomorrow, 1101, 'KINO', -20, 51, 1])
  call('PATCH /_sandbox/people/zuzana', { body: { finance } })
  expect(get('/v1/financialstatements')).toEqual({
    totalBalance: 16884.76,
    totalIncomes: 2150,
    totalExpenses: -1081.29,
  })
  expectAgreement()
})

it('past months keep their net worth, today follows', () => {
  const values = () => get('/v1/networth/history').data.map(({ value }: { value: number }) => value)
  const before = values()
  expect([before.length, ...before.slice(-2)]).toEqual([13, 143466.58, 144066.58])
  call('POST /_sandbox/people/zuzana/payments', { body: { account: 1101, name: 'KINO', amount: -66.58 } })
  expect(values()).toEqual([...before.slice(0, -1), 144000])
})
