import { isUnanswered } from '../../../core/http'
import { logFailure } from '../../../core/log'
import { usePfmAccountsStore } from '../banks'

/**
 * Sends what changes the wallets and must not happen twice; then they are asked anew. When the answer gets lost, they
 * tell whether it was done.
 */
export async function sendOnce(send: () => Promise<unknown>, isDone: () => boolean) {
  const failure = await send().then(
    () => undefined,
    (reason: unknown) => ({ reason }),
  )
  if (failure && !isUnanswered(failure.reason)) throw failure.reason
  await usePfmAccountsStore().refresh().catch(logFailure)
  if (failure && !isDone()) throw failure.reason
}
