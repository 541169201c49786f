export type * from './records'
export { type InsurancePackage, packageData, premiumText, quarterlyPrice, riderCover } from './packages'
export { useInsuranceStore } from './store'
