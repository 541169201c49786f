import { rounded } from '../../../core/formats'
import type { TransactionPart } from '../transactions'

/** A new part. It copies all fields except the amount from the whole payment. */
export const partOf = (whole: TransactionPart, amount: number): TransactionPart => {
  const { name, currency, postedDate, computable, cat } = whole
  return { name, currency, postedDate, computable, cat, amount }
}

/** The amount that remains for the first part. Undefined if the other parts use the whole amount or more. */
export function remainder(whole: number, others: number[]) {
  const left = rounded(others.reduce((rest, amount) => rest - amount, whole))
  return left * whole > 0 ? left : undefined
}
