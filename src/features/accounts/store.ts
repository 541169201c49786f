import { defineStore } from 'pinia'
import { preferences } from '../../core/device'
import { _createErrorMessage, ensure } from '../../core/http'
import { onlyLatest } from '../../core/latest'
import { logFailure } from '../../core/log'
import { onViewChange } from '../../session/hooks'
import { onSignOut } from '../../session/sign-out'
import { useUserStore } from '../../session/user'
import { presentToast } from '../../ui/notes/toast'
import { accountsApi } from './api'
import type { InvestmentAccountDetail, InvestmentDashboard } from './records'

const latest = {
  dashboard: onlyLatest((connection?: number) =>
    connection ? accountsApi.getImpersonatedUserDashboard(connection) : accountsApi.getAccountsDashboard(),
  ),
  detail: onlyLatest(accountsApi.getAccountDetail),
  knownDetail: onlyLatest(
    async (number: string) => (await preferences.get(`cache_account_${number}`)) as InvestmentAccountDetail | null,
  ),
}

/** Calls for accounts are counted: how many have begun, and the newest that was answered. */
let begun = 0
let answered = 0

export const useAccountsStore = defineStore('accounts', {
  state: () => ({
    /** Null until the first one has come. While a shared account is viewed, it is the host's. */
    accountDashboard: null as InvestmentDashboard | null,
    accountDetail: null as InvestmentAccountDetail | null,
    /** The last call for accounts failed. The home screen then shows nothing else. */
    ledraError: false,
  }),

  getters: {
    firstAccount: (state) => state.accountDashboard?.accounts[0],
    /** The client has accounts of the second brand alone: no discounts, no invitations. */
    hasOnlyQuillonAccounts: ({ accountDashboard }) =>
      accountDashboard !== null &&
      // not loaded yet, it says nothing
      (useUserStore().clientInfo.ledra_user_id === null ||
        accountDashboard.accounts.every(({ type }) => type === 'quillon')),
  },

  actions: {
    async retrieveAccountsDashboard() {
      const viewed = useUserStore().impersonatedUserInfo
      const dashboard = await this.heard(() => latest.dashboard(viewed?.host && viewed.id)).catch(() => undefined)
      if (!dashboard) return
      this.accountDashboard = dashboard
      if (!viewed) await preferences.set('accountsDashboardCache', dashboard)
    },

    /** For a screen that can't do without them. A newer call may overtake this one, which then brings nothing. */
    async ready() {
      while (!this.accountDashboard && useUserStore().JWT) {
        this.ledraError = false
        await this.retrieveAccountsDashboard()
        ensure(!this.ledraError)
      }
    },

    async cacheAccountsDashboard() {
      if (useUserStore().impersonatedUserInfo) return // only the client's own is kept
      const known = (await preferences.get('accountsDashboardCache')) as InvestmentDashboard | null
      this.accountDashboard = known ?? this.accountDashboard
    },

    /** Whether the account is one of those that are looked at now: the client's own, or a host's. */
    async holds(number: string) {
      const isListed = () => Boolean(this.accountDashboard?.accounts.some((account) => account.number === number))
      if (!this.accountDashboard) await this.cacheAccountsDashboard()
      if (!this.accountDashboard) return true // the first start on this phone: nobody's accounts have been seen
      if (!isListed()) await this.retrieveAccountsDashboard() // it may be a new one
      return isListed()
    },

    /** Shows the last known values of that account, or none, until the fresh ones have come. */
    async retrieveAccountDetail(number: string) {
      try {
        const [detail] = await Promise.all([
          this.heard(() => latest.detail(number)),
          this.accountDetail?.number !== number && this.cacheAccountsDetail(number),
        ])
        if (!detail) return
        this.accountDetail = detail
        if (!useUserStore().impersonatedUserInfo) await preferences.set(`cache_account_${number}`, detail)
      } catch (failure) {
        void presentToast({ text: _createErrorMessage(failure) }, 'danger')
      }
    },

    async cacheAccountsDetail(number: string) {
      const known = await latest.knownDetail(number)
      if (known !== undefined) this.accountDetail = known
    },

    /**
     * Every call for accounts goes through here: it tells whether the service answers. Whatever fails, the last known
     * values stay.
     */
    async heard<T>(ask: () => Promise<T>) {
      const call = ++begun
      try {
        const reply = await ask()
        if (reply === undefined) return // overtaken
        answered = Math.max(answered, call)
        this.ledraError = false
        return reply
      } catch (failure) {
        logFailure(failure)
        if (call > answered) this.ledraError = true // else a later call knows better
        throw failure
      }
    },

    clearAccounts() {
      this.$reset()
    },
  },
})

onSignOut(() => useAccountsStore().clearAccounts())
onViewChange(async (host) => {
  const accounts = useAccountsStore()
  accounts.clearAccounts()
  if (host) return // who opens the view loads the host's accounts
  await accounts.cacheAccountsDashboard()
  await accounts.retrieveAccountsDashboard()
})
