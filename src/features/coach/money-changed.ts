import { WEmitter } from '../../core/bus'
import { logFailure } from '../../core/log'
import { queryClient } from '../../core/query'
import { inTime } from '../../core/wait'
import { usePfmAccountsStore } from './banks'
import { forgetPayments, useTransactionsStore } from './transactions'

/**
 * Call this after every change of an account or a payment. Everything that depends on it loads again: at once if the open
 * screen shows it, otherwise when a screen needs it. Begin the key of such a query with 'money'. Resolves when the accounts
 * are up to date, or after five seconds. Never fails, because the change itself is already saved.
 *
 * `keepsList`: true if the last list of payments already contains the change.
 */
export function moneyChanged({ keepsList = false } = {}) {
  if (!keepsList) useTransactionsStore().forgetList()
  void queryClient.resetQueries({ queryKey: ['money'] }) // clears the old sums, too
  forgetPayments()
  WEmitter.eventBus.emit('moneyChanged') // the lists of payments
  return inTime(usePfmAccountsStore().refresh().catch(logFailure))
}
