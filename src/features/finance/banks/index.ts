export { Accounts } from './accounts'
export { pfmProductsApi } from './api'
export type * from './records'
