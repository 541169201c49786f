import type { Beneficiary, InsuranceInfo } from './records'

/** The change that the client has requested and must confirm with a code. */
export type RequestedChange =
  | { amount: number; package_key?: string }
  | { beneficiaries: Beneficiary[] }
  | { has_cancellation_in_progress: true }

const describe = ({ relation, pct, firstname = '', surname = '', birthdate = '' }: Beneficiary) =>
  [relation, pct, firstname, surname, birthdate].join()

/** True if the insurance has the requested change. Ignores ids, which the server adds to beneficiaries. */
export function hasChange(record: InsuranceInfo | undefined, change: RequestedChange | undefined) {
  if (!record || !change) return false
  if ('beneficiaries' in change)
    return String(record.beneficiaries?.map(describe).sort()) === String(change.beneficiaries.map(describe).sort())
  if ('amount' in change) return record.amount === change.amount && record.package_key === change.package_key
  return Boolean(record.has_cancellation_in_progress)
}
