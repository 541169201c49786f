import { Network } from '@capacitor/network'
import type { Router } from 'vue-router'
import { logFailure } from '../core/log'
import { presentToast } from '../ui/notes/toast'

const PATIENCE = 3000

const state = { lastPath: '', offline: false }
let pendingSwitch: ReturnType<typeof setTimeout> | undefined

/** Leaves the offline screen for where one was. */
export function leaveOffline(router: Router) {
  state.offline = false
  return router.replace(state.lastPath || '/guest/content')
}

/** A lost connection may come back within three seconds; then the offline screen takes over until it does. */
export function detectNetworkConnection(router: Router) {
  const remember = () => {
    const { name, fullPath } = router.currentRoute.value
    if (name !== 'Offline') state.lastPath = fullPath // a phone in the pocket comes back to where one was
  }
  document.addEventListener('pause', remember)

  void Network.addListener('networkStatusChange', ({ connected }) => {
    clearTimeout(pendingSwitch)
    if (connected && state.offline) return leaveOffline(router)
    if (connected || state.offline) return
    remember()
    pendingSwitch = setTimeout(() => {
      state.offline = true
      void presentToast('Internetové pripojenie nie je dostupné', 'danger')
      void router.push('/offline')
    }, PATIENCE)
  }).catch(logFailure)

  const atStart = async () => {
    await router.isReady()
    if (!(await Network.getStatus()).connected) await router.replace('/offline')
  }
  atStart().catch(logFailure)
}
