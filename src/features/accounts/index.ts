export type * from './records'
export { accountsApi } from './api'
export { useAccountsStore } from './store'
export { default as AAccountsDropdown } from './picker/AAccountsDropdown.vue'
