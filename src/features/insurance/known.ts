import { watch } from 'vue'
import type { InsuranceInfo } from './records'
import { useInsuranceStore } from './store'

/** Fills a form, once, with what is known of the insurance. After a reload that comes later than the screen. */
export function whenKnown(fill: (known: InsuranceInfo) => void) {
  const insurance = useInsuranceStore()
  const record = () => (typeof insurance.insuranceInfo === 'object' ? insurance.insuranceInfo : null)
  const known = record()
  if (known) fill(known)
  else watch(record, (late) => fill(late!), { once: true })
}
