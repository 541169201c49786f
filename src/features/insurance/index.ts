export type * from './records'
export { packageData, premiumText, quarterlyPrice, riderCover } from './packages'
export { useInsuranceStore } from './store'
