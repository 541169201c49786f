export type * from './records'
export { type InsurancePackage, packageData, quarterlyPrice, riderCover } from './packages'
export { useInsuranceStore } from './store'
