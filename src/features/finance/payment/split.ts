import { rounded } from '../../../core/formats'
import type { TransactionPart } from '../transactions'

/** A new part of a payment reads as the whole does. */
export const partOf = (whole: TransactionPart, amount: number): TransactionPart => {
  const { name, currency, postedDate, computable, cat } = whole
  return { name, currency, postedDate, computable, cat, amount }
}

/** What the other parts leave to the first one; nothing when they take all of it, or more. */
export function remainder(whole: number, others: number[]) {
  const left = rounded(others.reduce((rest, amount) => rest - amount, whole))
  return left * whole > 0 ? left : undefined
}
