export type * from './records'
export { useInsuranceStore } from './store'
