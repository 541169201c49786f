import type { Beneficiary, InsuranceInfo } from './records'

/** What the client has requested and must confirm with a code. */
export type RequestedChange =
  | { mode: 'purchase' | 'cancellation' }
  | { mode: 'package'; amount: number; package_key?: string }
  | { mode: 'beneficiaries'; beneficiaries: Beneficiary[] }

const describe = ({ relation, pct, firstname = '', surname = '', birthdate = '' }: Beneficiary) =>
  [relation, pct, firstname, surname, birthdate].join()

/** True if the insurance has the requested change. Ignores ids, which the server adds to beneficiaries. */
export function hasChange(record: InsuranceInfo | undefined, change: RequestedChange) {
  if (!record) return false
  switch (change.mode) {
    case 'purchase':
      return Boolean(record.signed_at)
    case 'cancellation':
      return Boolean(record.has_cancellation_in_progress)
    case 'package':
      return record.amount === change.amount && record.package_key === change.package_key
    case 'beneficiaries':
      return String(record.beneficiaries?.map(describe).sort()) === String(change.beneficiaries.map(describe).sort())
  }
}
