import { defineStore } from 'pinia'
import { cachedData, queryClient, reload, setResponse } from '../../../core/query'
import { pfmProductsApi } from './api'
import type { PfmProduct } from './records'

export const linkedAccountsQuery = { queryKey: ['pfmAccounts'], queryFn: pfmProductsApi.accounts }
const linked = cachedData(linkedAccountsQuery)

/** The loaded bank accounts and wallets. Screens that show the latest balances load them with `useLinkedAccounts`. */
export const usePfmAccountsStore = defineStore('pfmAccounts', {
  getters: {
    /** Sorted by balance, highest first. */
    allAccounts: () => linked.value?.accounts ?? [],
    /** Changes when an account is linked or deleted, also on another device. Undefined until the accounts are loaded. */
    accountIds: () =>
      linked.value?.accounts
        .map(({ id }) => id)
        .sort()
        .join(),
    /** In the client's currency. */
    totalAmount: () => linked.value?.amount ?? 0,
  },
  actions: {
    /** Loads the accounts if they are not loaded yet. */
    ready: () => queryClient.ensureQueryData(linkedAccountsQuery),
    /** Loads the accounts again after a change. */
    refresh: () => reload(linkedAccountsQuery),

    /** The id can be text from the address. */
    async getAccount(id: number | string) {
      const { accounts } = await queryClient.ensureQueryData(linkedAccountsQuery)
      return accounts.find((account) => account.id === Number(id))
    },
    /** Shows a change that the server has accepted but not finished yet. */
    change(changed: PfmProduct) {
      const accounts = this.allAccounts.map((account) => (account.id === changed.id ? changed : account))
      setResponse(linkedAccountsQuery, { accounts, amount: this.totalAmount })
    },
    removeAccounts: () => setResponse(linkedAccountsQuery, { accounts: [], amount: 0 }),
  },
})
