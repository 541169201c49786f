import { Network } from '@capacitor/network'
import type { Router } from 'vue-router'
import { logFailure } from '../core/log'
import { t } from '../core/texts'
import { presentToast } from '../ui/toast'

const PATIENCE = 3000

const state = { lastPath: '', offline: false }
let pendingSwitch: ReturnType<typeof setTimeout> | undefined

const wayBack = () => (['', '/offline'].includes(state.lastPath) ? '/guest/content' : state.lastPath)

/** Leaves the offline screen for where one was. */
export function leaveOffline(router: Router) {
  state.offline = false
  return router.replace(wayBack())
}

/** A lost connection may come back within three seconds; then the offline screen takes over until it does. */
export function detectNetworkConnection(router: Router) {
  const remember = () => (state.lastPath = router.currentRoute.value.fullPath)
  document.addEventListener('pause', remember)

  void Network.addListener('networkStatusChange', ({ connected }) => {
    clearTimeout(pendingSwitch)
    if (connected && state.offline) return leaveOffline(router)
    if (connected || state.offline) return
    remember()
    pendingSwitch = setTimeout(() => {
      state.offline = true
      void presentToast(t('Internetové pripojenie nie je dostupné'), 'danger')
      void router.push('/offline')
    }, PATIENCE)
  }).catch(logFailure)

  const atStart = async () => {
    await router.isReady()
    if (!(await Network.getStatus()).connected) await router.replace('/offline')
  }
  atStart().catch(logFailure)
}
