export type * from './records'
export { accountsApi } from './api'
export { useAccountsStore } from './store'
