import { StatusBar, Style } from '@capacitor/status-bar'
import type { Router } from 'vue-router'
import { isPhone, platform } from '../core/device'
import { logFailure } from '../core/log'

/** The phone's status bar stands on the screen's own ground. The toolkit calls the style with dark words "light". */
export function followStatusBar(router: Router) {
  if (!isPhone()) return
  let isOnInk: boolean | undefined
  async function dress() {
    const { onInk = false } = router.currentRoute.value.meta
    if (isOnInk === onInk) return
    isOnInk = onInk
    await StatusBar.setStyle({ style: onInk ? Style.Dark : Style.Light })
    if (platform() !== 'ios') await StatusBar.setBackgroundColor({ color: onInk ? '#171313' : '#FAF6EE' })
  }
  router.afterEach(() => void dress().catch(logFailure))
  dress().catch(logFailure)
}
