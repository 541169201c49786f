import { useTwoFAStore } from './two-fa'
import { useUserStore } from './user'

const PERIOD = 10_000
const LONG_PAUSE = 30_000
const BREATH = 4000

/** Asks for pending confirmations while the app is in front. */
class Poll {
  private intervalRef?: ReturnType<typeof setInterval>
  private timeOfLastRequest = Date.now()

  setPoolInterval() {
    this.clearPoolInterval()
    this.intervalRef = setInterval(() => this.poll(), PERIOD)
  }

  clearPoolInterval() {
    clearInterval(this.intervalRef)
  }

  private poll() {
    if (!useUserStore().JWT) return
    // After a long pause the screen's own calls go first.
    const delay = Date.now() - this.timeOfLastRequest > LONG_PAUSE ? BREATH : 0
    setTimeout(() => useTwoFAStore().getRequests(), delay)
    this.timeOfLastRequest = Date.now()
  }
}

export const PoolPendingRequest = new Poll()
