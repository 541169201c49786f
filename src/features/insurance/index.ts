export { packageData, premiumText, quarterlyPrice, riderCover } from './packages'
export { useInsuranceStore } from './store'
