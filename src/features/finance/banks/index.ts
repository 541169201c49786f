export type * from './records'
export { Accounts, isCash } from './accounts'
export { pfmProductsApi } from './api'
export { usePfmAccountsStore } from './store'
