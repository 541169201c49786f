import { logFailure } from '../../../core/log'
import { untilVisible } from '../../../core/visible'
import { usePfmAccountsStore } from './store'

/**
 * Opens the bank's page in place of the app. Some phones open it in the browser instead. Then the app is still running when
 * the client comes back, and loads the accounts again.
 */
export function openBankPage(address: string) {
  const ask = () => void usePfmAccountsStore().refresh().catch(logFailure)
  document.addEventListener('resume', ask, { once: true })
  void untilVisible().then(() => location.assign(address))
}
