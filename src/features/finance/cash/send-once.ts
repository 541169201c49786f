import { isUnanswered } from '../../../core/http'
import { logFailure } from '../../../core/log'
import { usePfmAccountsStore } from '../banks'

/** Sends what must not happen twice. When the answer gets lost, the accounts, asked anew, tell whether it was done. */
export async function sendOnce(send: () => Promise<unknown>, isDone: () => boolean) {
  try {
    await send()
  } catch (failure) {
    if (!isUnanswered(failure)) throw failure
    await usePfmAccountsStore().refresh().catch(logFailure)
    if (!isDone()) throw failure
  }
}
