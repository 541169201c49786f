import { StatusBar, Style } from '@capacitor/status-bar'
import type { Router } from 'vue-router'
import { isPhone, platform } from '../core/device'
import { logFailure } from '../core/log'

/** Gives the phone's status bar the colours of the screen. The style for dark text is called `Light`. */
export function followStatusBar(router: Router) {
  if (!isPhone()) return
  let isOnInk: boolean | undefined
  async function update() {
    const { onInk = false } = router.currentRoute.value.meta
    if (isOnInk === onInk) return
    isOnInk = onInk
    await StatusBar.setStyle({ style: onInk ? Style.Dark : Style.Light })
    if (platform() !== 'ios') await StatusBar.setBackgroundColor({ color: onInk ? '#171313' : '#FAF6EE' })
  }
  router.afterEach(() => void update().catch(logFailure))
  update().catch(logFailure)
}
