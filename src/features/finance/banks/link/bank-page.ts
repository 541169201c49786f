import { logFailure } from '../../../../core/log'
import { untilVisible } from '../../../../core/visible'
import { onSignOut } from '../../../../session/sign-out'
import { moneyChanged } from '../../money-changed'
import { usePfmAccountsStore } from '../store'

/** The linked accounts with the banks' consents. One of them changes when the client agrees on the bank's page. */
const links = () =>
  JSON.stringify(usePfmAccountsStore().allAccounts.map(({ id, connection_expiracy }) => [id, connection_expiracy]))

async function lookForNewLink() {
  const before = links()
  await usePfmAccountsStore().refresh().catch(logFailure)
  if (links() !== before) await moneyChanged()
}
onSignOut(() => document.removeEventListener('resume', lookForNewLink))

/**
 * Opens the bank's page in place of the app. Some phones open it in the browser instead. Then the app is still running, and
 * looks for the new account each time the client comes back. The client may come back before agreeing.
 */
export function openBankPage(address: string) {
  document.addEventListener('resume', lookForNewLink)
  void untilVisible().then(() => location.assign(address))
}
