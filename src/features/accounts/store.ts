import { defineStore } from 'pinia'
import { preferences } from '../../core/device'
import { _createErrorMessage } from '../../core/http'
import { onlyLatest } from '../../core/latest'
import { logFailure } from '../../core/log'
import { language } from '../../core/texts'
import { onSessionRead, onViewChange } from '../../session/hooks'
import { onSignOut } from '../../session/sign-out'
import { useUserStore } from '../../session/user'
import { presentToast } from '../../ui/toast'
import { accountsApi } from './api'
import type { AccountMovement, InvestmentAccountDetail, InvestmentDashboard } from './records'

/** A cache entry that can't be read counts as absent. */
async function readCache<T>(key: string): Promise<T | null> {
  try {
    return JSON.parse((await preferences.get(key)) ?? 'null')
  } catch (failure) {
    logFailure(failure)
    return null
  }
}
const write = (key: string, record: object) => preferences.set(key, JSON.stringify(record))

const latest = {
  dashboard: onlyLatest((connection?: number) =>
    connection ? accountsApi.getImpersonatedUserDashboard(connection) : accountsApi.getAccountsDashboard(),
  ),
  detail: onlyLatest(accountsApi.getAccountDetail),
  knownDetail: onlyLatest((number: string) => readCache<InvestmentAccountDetail>(`cache_account_${number}`)),
  movements: onlyLatest(accountsApi.getAccountTransactions),
  types: onlyLatest(accountsApi.getAccountTransactions),
}

interface Period {
  accNumber: string
  from: string
  to: string
}
export interface MovementFilter {
  category: 'R' | 'F'
  types: string[]
}

const toastFailure = (failure: unknown) => presentToast(_createErrorMessage(failure), 'danger')

const matching = (movements: AccountMovement[], { category, types }: MovementFilter) =>
  movements.filter(({ TransType, code }) => TransType === category && types.includes(code.type))

export const useAccountsStore = defineStore('accounts', {
  state: () => ({
    /** Null until the first one has come. While a shared account is viewed, it is the host's. */
    accountDashboard: null as InvestmentDashboard | null,
    accountDetail: null as InvestmentAccountDetail | null,
    transactions: [] as AccountMovement[],
    /** The movement types that occurred, by category. */
    transactionTypes: {} as Partial<Record<'R' | 'F', string[]>>,
    /** The last call for accounts failed. */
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

    /** By day, the newest first; within a day by ticker. */
    transactionsByDates: ({ transactions }) => {
      return (filter: MovementFilter) => {
        const { compare } = new Intl.Collator(language())
        const ordered = matching(transactions, filter).sort(
          (a, b) => compare(b.SettDate, a.SettDate) || compare(a.StockID ?? '', b.StockID ?? ''),
        )
        const days: Record<string, AccountMovement[]> = {}
        for (const movement of ordered) (days[movement.SettDate] ??= []).push(movement)
        return days
      }
    },
    transactionsLength:
      ({ transactions }) =>
      (filter: MovementFilter) =>
        matching(transactions, filter).length,
  },

  actions: {
    async retrieveAccountsDashboard() {
      const viewed = useUserStore().impersonatedUserInfo
      await this.orError(async () => {
        const reply = await latest.dashboard(viewed?.host && viewed.id)
        if (!reply) return
        this.accountDashboard = reply.data
        this.ledraError = false
        if (!viewed) await write('accountsDashboardCache', reply.data)
      })
    },

    async cacheAccountsDashboard() {
      if (useUserStore().impersonatedUserInfo) return // only the client's own is kept
      this.accountDashboard = (await readCache<InvestmentDashboard>('accountsDashboardCache')) ?? this.accountDashboard
    },

    /** Shows the last known values of that account, or none, until the fresh ones have come. */
    async retrieveAccountDetail(number: string) {
      await this.orError(async () => {
        const [reply] = await Promise.all([
          latest.detail(number),
          this.accountDetail?.number !== number && this.cacheAccountsDetail(number),
        ])
        if (!reply) return
        this.accountDetail = reply.data
        this.ledraError = false
        await write(`cache_account_${number}`, reply.data)
      }, toastFailure)
    },

    async cacheAccountsDetail(number: string) {
      const known = await latest.knownDetail(number)
      if (known !== undefined) this.accountDetail = known
    },

    async retrieveAccountTransactions({ accNumber, from, to }: Period) {
      this.transactions = [] // those of another account or time would look like the answer
      await this.orError(async () => {
        const reply = await latest.movements(accNumber, from, to)
        if (!reply) return
        this.transactions = Object.values(reply.data)
        this.ledraError = false
      }, toastFailure)
    },

    async retrieveTransactionTypes({ accNumber, from, to }: Period) {
      await this.orError(async () => {
        const reply = await latest.types(accNumber, from, to)
        if (!reply) return
        const of = (category: 'R' | 'F') =>
          Object.values(reply.data).flatMap(({ TransType, code }) => (TransType === category ? [code.type] : []))
        this.transactionTypes = { R: [...new Set(of('R'))], F: [...new Set(of('F'))] }
        this.ledraError = false
      })
    },

    /** Whatever failed, the last known values stay on the screen. */
    async orError(load: () => Promise<void>, tell?: (failure: unknown) => unknown) {
      try {
        await load()
      } catch (failure) {
        logFailure(failure)
        this.ledraError = true
        tell?.(failure)
      }
    },

    clearAccounts() {
      this.$reset()
    },
  },
})

onSignOut(() => useAccountsStore().clearAccounts())
onSessionRead(() => useAccountsStore().retrieveAccountsDashboard())
onViewChange(async (host) => {
  const accounts = useAccountsStore()
  accounts.clearAccounts()
  if (host) return // who opens the view loads the host's accounts
  await accounts.cacheAccountsDashboard()
  await accounts.retrieveAccountsDashboard()
})
