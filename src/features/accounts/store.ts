import type { QueryPersister } from '@tanstack/vue-query'
import { defineStore } from 'pinia'
import { computed, ref } from 'vue'
import { preferences } from '../../core/device'
import { storedQuery } from '../../core/query'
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

/** The accounts of the client, or of the host who is viewed. A host's are not stored on the phone. */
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
    /** The account that a screen has asked for last. */
    accountDetail: detail.data,
    detailError: detail.error,
    /** The last request for the accounts failed. The home screen then shows nothing else. */
    ledraError: computed(() => Boolean(dashboard.error.value)),
    /** The client has accounts of the second brand alone: no discounts, no invitations. */
    hasOnlyQuillonAccounts: computed(() => {
      if (!accountDashboard.value) return false
      const isUnknownToFirm = user.clientInfo.ledra_user_id === null // undefined: not loaded yet
      return isUnknownToFirm || accountDashboard.value.accounts.every(({ type }) => type === 'quillon')
    }),

    /** For a screen that can't be shown without the accounts. */
    ready: dashboard.ready,
    /** For a screen that shows the newest values. Never fails, see `ledraError`. */
    retrieveAccountsDashboard: () => dashboard.visit().catch(() => undefined),
    /** After a change. Never fails. */
    reloadAccountsDashboard: () => dashboard.reload().catch(() => undefined),

    /** Shows the last known values of the account until the newest have come. Never fails, see `detailError`. */
    async retrieveAccountDetail(number: string) {
      openNumber.value = number
      await detail.reload().catch(() => undefined)
    },

    /** Whether the account belongs to the client or the viewed host. */
    async holds(number: string) {
      const known = accountDashboard.value ?? (await preferences.get('accountsDashboardCache'))
      if (!known) return true // no accounts have been loaded on this phone yet
      const isListed = (list?: object) =>
        Boolean((list as InvestmentDashboard | undefined)?.accounts.some((account) => account.number === number))
      if (isListed(known)) return true
      await dashboard.load().catch(() => undefined) // it may be a new one
      return isListed(accountDashboard.value)
    },
  }
})

onViewChange(async (host) => host ?? useAccountsStore().reloadAccountsDashboard())
