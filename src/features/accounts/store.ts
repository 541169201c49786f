import type { QueryPersister } from '@tanstack/vue-query'
import { defineStore } from 'pinia'
import { computed, ref } from 'vue'
import { preferences } from '../../core/device'
import { storedQuery } from '../../core/query'
import { sendChange } from '../../core/send-change'
import { onViewChange } from '../../session/hooks'
import { useUserStore } from '../../session/user'
import { accountsApi } from './api'
import type { InvestmentAccountDetail, InvestmentDashboard } from './records'

/** Stores responses on the phone. Until the first response, the stored one is shown. */
const storedAs =
  <T extends object>(row: 'accountsDashboardCache' | `cache_account_${string}`): QueryPersister<T, unknown[]> =>
  async (request, context, query) => {
    const known = query.state.data ? null : await preferences.get(row)
    if (known && !query.state.data) query.setData(known as T, { updatedAt: 0, manual: true })
    const response = await request(context)
    if (!context.signal.aborted) await preferences.set(row, response)
    return response
  }

/** The accounts of the client, or of the host whose accounts are shown. Those of a host are not stored on the phone. */
export const useAccountsStore = defineStore('accounts', () => {
  const user = useUserStore()

  const dashboard = storedQuery<InvestmentDashboard>(() => {
    const viewed = user.impersonatedUserInfo
    return {
      queryKey: ['accountsDashboard', viewed?.id],
      queryFn: viewed?.host
        ? () => accountsApi.getImpersonatedUserDashboard(viewed.id)
        : accountsApi.getAccountsDashboard,
      persister: viewed ? undefined : storedAs('accountsDashboardCache'),
    }
  })
  const accountDashboard = dashboard.data

  const openNumber = ref('')
  const detail = storedQuery<InvestmentAccountDetail>(() => {
    const [number, viewed] = [openNumber.value, user.impersonatedUserInfo]
    return {
      queryKey: ['accountDetail', viewed?.id, number],
      queryFn: () => accountsApi.getAccountDetail(number),
      persister: viewed ? undefined : storedAs(`cache_account_${number}`),
    }
  })

  return {
    accountDashboard,
    firstAccount: computed(() => accountDashboard.value?.accounts[0]),
    /** The account of the last call of `retrieveAccountDetail`. */
    accountDetail: detail.data,
    detailError: detail.error,
    /** True if the last request for the accounts failed. The home screen then shows only the error. */
    ledraError: computed(() => Boolean(dashboard.error.value)),
    /** True if the client has only accounts of the second brand. These have no discounts or invitations. */
    hasOnlyQuillonAccounts: computed(() => {
      if (!accountDashboard.value) return false
      const isUnknownToFirm = user.clientInfo.ledra_user_id === null // undefined: not loaded yet
      return isUnknownToFirm || accountDashboard.value.accounts.every(({ type }) => type === 'quillon')
    }),

    /** Loads the accounts if they are not loaded yet. Fails if that fails. */
    ready: dashboard.ready,
    /** For screens that show the latest values. Never fails, see `ledraError`. */
    retrieveAccountsDashboard: () => dashboard.visit().catch(() => undefined),
    /** Loads the accounts again after a change. Never fails. */
    reloadAccountsDashboard: () => dashboard.reload().catch(() => undefined),

    /** Renames an account of the client. The loaded data still has the old name. */
    rename(number: string, name: string) {
      const isRenamed = async () =>
        (await dashboard.reload()).accounts.some((account) => account.number === number && account.name === name)
      return sendChange(() => accountsApi.changeAccountName(number, { name }), isRenamed)
    },

    /** Loads an account. Until then its stored data is shown. Never fails, see `detailError`. */
    async retrieveAccountDetail(number: string) {
      openNumber.value = number
      await detail.reload().catch(() => undefined)
    },

    /** True if the account belongs to the client, or to the host whose accounts are shown. */
    async hasAccount(number: string) {
      const known = accountDashboard.value ?? (await preferences.get('accountsDashboardCache'))
      if (!known) return true // no accounts have been loaded on this phone yet
      const isListed = (list?: object) =>
        Boolean((list as InvestmentDashboard | undefined)?.accounts.some((account) => account.number === number))
      if (isListed(known)) return true
      await dashboard.load().catch(() => undefined) // it may be a new account
      return isListed(accountDashboard.value)
    },
  }
})

onViewChange(async (host) => host ?? useAccountsStore().reloadAccountsDashboard())
