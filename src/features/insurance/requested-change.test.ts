import { expect, test } from 'vitest'
import type { Beneficiary, InsuranceInfo } from './records'
import { hasChange, type RequestedChange } from './requested-change'

const eva: Beneficiary = { relation: 'wife', pct: 100, firstname: 'Eva', surname: 'Malá', birthdate: '01.02.1980' }
const record: InsuranceInfo = {
  amount: 50_000,
  package_key: 'm',
  signed_at: '2026-01-01',
  step_finished: 6,
  beneficiaries: [{ ...eva, id: 7 }],
}

test.each<[string, RequestedChange, boolean]>([
  ['the beneficiaries', { mode: 'beneficiaries', beneficiaries: [eva] }, true],
  ['other beneficiaries', { mode: 'beneficiaries', beneficiaries: [{ ...eva, pct: 50 }] }, false],
  ['the package', { mode: 'package', amount: 50_000, package_key: 'm' }, true],
  ['another package', { mode: 'package', amount: 50_000, package_key: 'l' }, false],
  ['the purchase', { mode: 'purchase' }, true],
  ['the end of the insurance', { mode: 'cancellation' }, false],
])('checking if the insurance has the requested change: %s', (_, change, isThere) => {
  expect(hasChange(record, change)).toBe(isThere)
})
