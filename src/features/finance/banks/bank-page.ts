import { logFailure } from '../../../core/log'
import { untilVisible } from '../../../core/visible'
import { usePfmAccountsStore } from './store'

/**
 * The bank's own pages take the place of the app. A phone may open them in its browser instead: then the app is still
 * there when the client comes back, and asks what has been linked.
 */
export function openBankPage(address: string) {
  const ask = () => void usePfmAccountsStore().refresh().catch(logFailure)
  document.addEventListener('resume', ask, { once: true })
  void untilVisible().then(() => location.assign(address))
}
