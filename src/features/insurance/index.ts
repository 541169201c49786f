export { packageData } from './packages'
export { default as InsuranceTerms } from './parts/InsuranceTerms.vue'
export { insuranceQuery, recordOf, useCurrentPrice, useInsurance } from './queries'
