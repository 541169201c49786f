import { invalidate } from '../../../../core/query'
import { untilVisible } from '../../../../core/visible'

/**
 * Opens the bank's page in place of the app. Some phones open it in the browser instead. Then the app is still running, and
 * all its data may be out of date when the client comes back.
 */
export async function openBankPage(address: string) {
  await untilVisible()
  document.addEventListener('resume', () => void invalidate(), { once: true })
  location.assign(address)
}
