import { localDay } from '../../core/dates'
import { formatCurrency } from '../../core/formats'
import type { TextKey } from '../../core/texts'
import type { InsurancePackageInfo, InsurancePricePeriod, PriceByCover } from './records'

/** The packages on offer. `price`: of a quarter, shown until the service has sent its own. Cover is in euro. */
export const packageData = (
  [
    ['s', 0.78, 100_000, false, false, false],
    ['m', 2.69, 50_000, 'insurance_coverage_range', false, false],
    ['l', 5.04, 50_000, 'insurance_coverage_range', 10_000, false],
    ['xl', 7.55, 50_000, 'insurance_coverage_range', 10_000, 10_000],
  ] as const
).map(([size, price, death, disability, illness, injury], i) => {
  const name: TextKey = `insurance_package_package_size_${size}`
  return { id: i + 1, size, name, price, death, disability, illness, injury }
})
export type InsurancePackage = (typeof packageData)[number]

/** What a quarter costs today, in euro: the price grows with age, period by period. Of two that hold today the later counts. */
export function quarterlyPrice(prices: InsurancePackageInfo | undefined, cover: number) {
  const periods = Object.values(prices ?? {})
  const today = localDay()
  const holds = ({ date }: InsurancePricePeriod) => localDay(date.from) <= today && today <= localDay(date.to)
  const current = periods.findLast(holds) ?? periods[0]
  return current?.priceByCover[cover]?.quarterly.total
}

/**
 * A price as clients read it, on one line: "3,23 €". The next payment comes from the service as text without a sign,
 * empty when nothing is due.
 */
export const premiumText = (price: number | string) =>
  typeof price === 'number' ? formatCurrency(price, 'EUR', 2, true) : `${price || 0}\u00A0€`

/** A sum that somebody is insured for: "50 000 €". */
export const coverText = (cover: number) => formatCurrency(cover, 'EUR', 0, true)

/** What a rider adds. */
export const riderCover = (cover: number) => (cover > 50_000 ? 20_000 : 10_000)

/** What a cover costs in one period. Where it isn't on sale, the lowest one stands for it. */
export const generateQuarterlyPrice = (prices: PriceByCover, cover: number) =>
  prices[cover]?.quarterly.total || Object.values(prices)[0]?.quarterly.total
