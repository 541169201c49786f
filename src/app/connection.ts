import { Network } from '@capacitor/network'
import { ref } from 'vue'
import { logFailure } from '../core/log'
import { hideWhile } from '../core/visible'

const OFFLINE_DELAY = 3000

/** True while the offline screen covers the page. The page itself does not change. */
export const isOffline = ref(false)
hideWhile(() => isOffline.value)
let pendingSwitch: ReturnType<typeof setTimeout> | undefined
/** The app was started offline and has loaded nothing, so only the button of the offline screen closes it. */
let startedOffline = false

export const leaveOffline = () => void (isOffline.value = startedOffline = false)

/** Shows the offline screen when the connection has been lost for three seconds, until it is back. */
export async function detectNetworkConnection() {
  void Network.addListener('networkStatusChange', ({ connected }) => {
    clearTimeout(pendingSwitch)
    if (connected && isOffline.value && !startedOffline) leaveOffline()
    if (connected || isOffline.value) return
    pendingSwitch = setTimeout(() => (isOffline.value = true), OFFLINE_DELAY)
  }).catch(logFailure)
  isOffline.value = startedOffline = !(await Network.getStatus()).connected
}
