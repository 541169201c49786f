import { useTwoFAStore } from './two-fa'
import { useUserStore } from './user'

const PERIOD = 10_000
const LONG_PAUSE = 30_000
const SHORT_DELAY = 4000

/** Loads pending confirmations regularly while the app is in the foreground. */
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
    // After a long pause, the screen sends its own requests first.
    const delay = Date.now() - this.timeOfLastRequest > LONG_PAUSE ? SHORT_DELAY : 0
    setTimeout(() => useTwoFAStore().getRequests(), delay)
    this.timeOfLastRequest = Date.now()
  }
}

export const PoolPendingRequest = new Poll()
