import { WEmitter } from '../../core/bus'
import { logFailure } from '../../core/log'
import { usePfmAccountsStore } from './banks'
import { resetMoney } from './money-query'
import { useTransactionsStore } from './transactions'

/**
 * Call this after every change of an account or a payment. Everything that depends on it loads again: at once if the open
 * screen shows it, otherwise when a screen needs it. Resolves when the accounts are up to date. Never fails, because the
 * change itself is already saved.
 *
 * `keepsList`: true if the last list of payments already contains the change.
 */
export function moneyChanged({ keepsList = false } = {}) {
  if (!keepsList) useTransactionsStore().forgetList()
  void resetMoney()
  WEmitter.eventBus.emit('moneyChanged') // the lists of payments
  return usePfmAccountsStore().refresh().catch(logFailure)
}
