import { Network } from '@capacitor/network'
import { ref } from 'vue'
import { logFailure } from '../core/log'

const PATIENCE = 3000

/** The offline screen covers the page, which stays as it is. */
export const isOffline = ref(false)
let pendingSwitch: ReturnType<typeof setTimeout> | undefined
/** Nothing has been loaded yet: only the screen's button leads on. */
let beganOffline = false

export const leaveOffline = () => void (isOffline.value = beganOffline = false)

/** A lost connection may come back within three seconds; then the offline screen takes over until it does. */
export async function detectNetworkConnection() {
  void Network.addListener('networkStatusChange', ({ connected }) => {
    clearTimeout(pendingSwitch)
    if (connected && isOffline.value && !beganOffline) leaveOffline()
    if (connected || isOffline.value) return
    pendingSwitch = setTimeout(() => (isOffline.value = true), PATIENCE)
  }).catch(logFailure)
  isOffline.value = beganOffline = !(await Network.getStatus()).connected
}
