import { convert, round, sum, type Currency } from '../money.ts'
import type { HeldAccount } from '../people.ts'
import seed from '../seed.json' with { type: 'json' }

interface Fund {
  name: string
  currency: Currency
  price: number
  fee: string | null
  group: string
}
export const funds = seed.funds as Record<string, Fund>

export const valueCurrency = ({ currency, value_currency }: HeldAccount) => value_currency ?? currency

export interface Holding {
  id: string
  fund: Fund
  pieces: number
  /** The price at which it was bought. */
  cost: number
  value: number
}
export function holdings({ movements }: HeldAccount): Holding[] {
  const held: Record<string, Holding> = {}
  for (const [, , amount, id, pieces] of movements) {
    if (!id) continue
    const holding = (held[id] ??= { id, fund: funds[id]!, pieces: 0, cost: 0, value: 0 })
    const before = holding.pieces
    holding.pieces = round(before + pieces!, 3)
    // a sale reduces the cost by the sold share, whatever the price was
    holding.cost = round(pieces! > 0 ? holding.cost - amount : (holding.cost * holding.pieces) / before)
    holding.value = round(holding.pieces * holding.fund.price)
  }
  return Object.values(held).filter(({ pieces }) => pieces > 0)
}

export const cashOf = ({ movements }: HeldAccount) => sum(movements.map(([, , amount]) => amount))
export const valueOf = (account: HeldAccount) => sum([cashOf(account), ...holdings(account).map(({ value }) => value)])
/** Returns the deposits minus the withdrawals, until a day or until now. */
export const depositsOf = ({ movements }: HeldAccount, until = '9999') =>
  sum(movements.filter(([day, code]) => day <= until && /DEP|WDR|INS/.test(code)).map(([, , amount]) => amount))
/** Returns 0 if the client has taken out as much as was paid in, or more. */
export const rateOf = (profit: number, deposits: number) => (deposits > 0 ? round((profit / deposits) * 100) : 0)

/** Returns value, deposits, profit and rate of an account, in its own currency. */
export function figures(account: HeldAccount) {
  const value = valueOf(account)
  const deposits = depositsOf(account)
  const profit = round(value - deposits)
  return { value, deposits, profit, rate: rateOf(profit, deposits) }
}

/** Returns the same for several accounts, in euros. */
export function together(accounts: HeldAccount[]) {
  const inEuro = (figure: (account: HeldAccount) => number) =>
    sum(accounts.map((account) => convert(figure(account), valueCurrency(account), 'EUR')))
  const value = inEuro(valueOf)
  const deposits = inEuro(depositsOf)
  const profit = round(value - deposits)
  return { value, deposits, profit, rate: rateOf(profit, deposits) }
}
