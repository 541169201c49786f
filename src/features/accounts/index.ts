// The client's investment accounts. Linked bank accounts are in `coach/banks`.
export type * from './records'
export {
  accountQuery,
  accountsQuery,
  hasAccount,
  lastAccount,
  renameAccount,
  useAccount,
  useAccountAds,
  useAccounts,
  useSummaryGraph,
} from './queries'
export { accountScreen } from './screens'
export { signed } from './figures'
export { type AccountType, accountsWith, offersOf } from './types'
export { default as AccountName } from './picker/AccountName.vue'
export { default as PickerFrame } from './picker/PickerFrame.vue'
export { default as AAccountsDropdown } from './picker/AAccountsDropdown.vue'
export { default as AAccountDetailDropdown } from './picker/AAccountDetailDropdown.vue'
export { default as ASummaryData } from './summary/ASummaryData.vue'
