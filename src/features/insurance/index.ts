export { coverText, packageData, premiumText, quarterlyPrice, riderCover } from './packages'
export { useInsuranceStore } from './store'
