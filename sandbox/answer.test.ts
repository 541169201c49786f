// @vitest-environment node
import { beforeEach, describe, expect, it } from 'vitest'
import { answer } from './answer.ts'
import { makeWorld, type World } from './world.ts'

type Options = { as?: string; token?: string; body?: unknown; world?: World }
let world: World

/** `call('GET /investment/…')`, as somebody signed in or with a token. */
function call(address: string, options: Options = {}) {
  const [method, path] = address.split(' ') as [string, string]
  const target = options.world ?? world
  const url = new URL(path, 'http://localhost')
  if (!path.startsWith('/_sandbox')) url.searchParams.append('locale', 'sk')
  const token = options.as ? call(`POST /_sandbox/people/${options.as}/token`, { world: target }).body.token : options.token
  const headers: Record<string, string> = token ? { authorization: `Bearer ${token}` } : {}
  const reply = answer(target, { method, url, headers, body: options.body })
  return { ...reply, body: JSON.parse(JSON.stringify(reply.body ?? null)) }
}
const get = (path: string, as: string) => call(`GET ${path}`, { as }).body

beforeEach(() => {
  world = makeWorld()
})
const setClock = (now: string) => {
  call('PUT /_sandbox/clock', { body: { now } })
  call('POST /_sandbox/reset')
}

describe('figures', () => {
  // value, deposits, profit, rate and cash of each account, then all together in euro
  const held: Record<string, [string, number, number, number, number][]> = {
    zuzana: [
      ['8778.50 EUR', 7850, 928.5, 11.83, 135.94],
      ['382.43 EUR', 400, -17.57, -4.39, 120.16],
      ['600.00 EUR', 600, 0, 0, 600],
      ['2324.84 USD', 2200, 124.84, 5.67, 0.08],
      ['0.00 EUR', 0, 0, 0, 0],
      ['11874.42 EUR', 10850, 1024.42, 9.44, 0],
    ],
    lucia: [
      ['0.00 EUR', 0, 0, 0, 0],
      ['0.00 EUR', 0, 0, 0, 0],
    ],
    tomasz: [
      ['25088.33 PLN', 23000, 2088.33, 9.08, 500.15],
      ['15597.02 PLN', 15000, 597.02, 3.98, 0.15],
      ['8909.43 PLN', 8550, 359.43, 4.2, 1350.15],
      ['11669.37 EUR', 10952.93, 716.44, 6.54, 0],
    ],
    ivana: [
      ['4652.96 EUR', 4300, 352.96, 8.21, 300.15],
      ['1070.62 EUR', 1040, 30.62, 2.94, 240.02],
      ['5723.58 EUR', 5340, 383.58, 7.18, 0],
    ],
    karel: [
      ['3269.54 EUR', 3000, 269.54, 8.98, 100.14],
      ['1614.62 EUR', 1600, 14.62, 0.91, 0.09],
      ['4884.16 EUR', 4600, 284.16, 6.18, 0],
    ],
    marek: [
      ['2553.24 EUR', 2400, 153.24, 6.39, 200.2],
      ['925.64 EUR', 900, 25.64, 2.85, 0.16],
      ['3478.88 EUR', 3300, 178.88, 5.42, 0],
    ],
    reka: [['0.00 EUR', 0, 0, 0, 0]],
    emily: [
      ['9058.56 EUR', 8000, 1058.56, 13.23, 0.15],
      ['4106.14 EUR', 4000, 106.14, 2.65, 0.16],
      ['13164.70 EUR', 12000, 1164.7, 9.71, 0],
    ],
    radu: [
      ['1543.39 EUR', 1500, 43.39, 2.89, 0.13],
      ['2539.42 EUR', 2400, 139.42, 5.81, 0.2],
      ['30835.53 EUR', 29760, 1075.53, 3.61, 60.07],
      ['75.00 EUR', 75, 0, 0, 75],
      ['1029.71 EUR', 1000, 29.71, 2.97, 0.05],
      ['36023.05 EUR', 34735, 1288.05, 3.71, 0],
    ],
  }
  // discounts; balance, incomes, expenses; spent and limit of all budgets; net worth
  const money: Record<string, [number, number, number, number, number, number, number]> = {
    zuzana: [6500, 16904.76, 2150, -1081.29, 800.34, 965, 144066.58],
    lucia: [0, 0, 0, 0, 0, 0, 0],
    tomasz: [1000, 14250.8, 9200, -2639.85, 284.35, 900, 545445.58],
    ivana: [0, 85, 50, -3.2, 0, 0, 5808.58],
    karel: [0, 60400, 42000, -15680.5, 0, 0, 182504],
    marek: [1000, 0, 0, 0, 0, 0, 3478.88],
    reka: [0, 0, 0, 0, 0, 0, 0],
    emily: [0, 0, 0, 0, 0, 0, 13164.7],
    radu: [3000, 0, 0, 0, 0, 0, 36023.05],
  }
  const parsed = (text: string) => Number(text.replace(/[^\d,-]/g, '').replace(',', '.'))

  it.each(['2026-01-05', '2026-03-31', '2028-02-29', '2027-12-01'])('are those of every day, %s too', (day) => {
    setClock(`${day}T10:00:00+01:00`)
    for (const [person, rows] of Object.entries(held)) {
      const { accounts, summary } = get('/investment/api/v1/auth/dashboard', person).data
      const details = accounts.map(({ number }: { number: string }) => get(`/investment/api/v1/auth/accounts/${number}`, person).data)
      const found = details.map((detail: any) => [
        `${detail.amount.toFixed(2)} ${detail.value_currency_code}`,
        detail.value_deposit,
        parsed(detail.formatted.profit_amount),
        detail.profit_rate,
        detail.value_fin,
      ])
      const { amount, profitAmount } = summary.formatted
      const together = [`${parsed(amount).toFixed(2)} EUR`, summary.valueDeposit, parsed(profitAmount), summary.profitRate, 0]
      expect([person, ...found, together]).toEqual([person, ...rows])
    }
    for (const [person, figures] of Object.entries(money)) {
      const statements = get('/finance/api/v1/financialstatements', person)
      const { totalSpend, totalValue } = get('/finance/api/v1/pfm/budgets', person).result
      expect([
        person,
        get('/investment/api/v1/auth/discounts/total', person).total_sale_amount,
        statements.totalBalance,
        statements.totalIncomes,
        statements.totalExpenses,
        totalSpend,
        totalValue,
        get('/finance/api/v1/networth/dashboard', person).equity,
      ]).toEqual([person, ...figures])
    }
  })
})
