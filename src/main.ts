import '@fontsource-variable/bricolage-grotesque/opsz.css' // in a CSS file, the build would not see its license
import { IonicVue } from '@ionic/vue'
import { VueQueryPlugin } from '@tanstack/vue-query'
import { createPinia } from 'pinia'
import { createApp } from 'vue'
import App from './app/App.vue'
import { detectNetworkConnection } from './app/connection'
import { followDeepLinks } from './app/deep-links'
import { focusTappedButtons, showFocusToKeyboards } from './app/focus-tapped'
import { keepScreenFresh } from './app/fresh-screen'
import { followHardwareBack } from './app/hardware-back'
import { followLifecycle } from './app/lifecycle'
import { followMaintenance } from './app/maintenance'
import { followOverlays } from './app/overlays'
import { makeRouter } from './app/router'
import { ignoreSecondTaps } from './app/second-tap'
import { recallTranslations } from './app/server-texts'
import { leaveEndedView, setupAllowedImpersonatedRoutes } from './app/shared-view'
import './app/style.css'
import { fnRefreshToken } from './app/token-refresh'
import { http } from './core/http'
import { HttpMock } from './core/http-mock'
import { logFailure, wLogger } from './core/log'
import { queryClient } from './core/query'
import { refreshExpired } from './core/refresh'
import { Translations } from './core/translations'
import { guardLockedScreens } from './session/lock'
import { useUserStore } from './session/user'
import { painted } from './ui/frame'

async function start() {
  const app = createApp(App)
  app.use(createPinia()).use(IonicVue, { mode: 'ios' }).use(VueQueryPlugin, { queryClient })
  const user = useUserStore()

  // Axios runs the interceptors for requests in reverse order: the one that was added last runs first.
  HttpMock.init()
  refreshExpired.init({
    keyToken: 'Authorization',
    fnRefreshToken: () => fnRefreshToken(router),
    currentToken: () => user.JWT,
  })
  wLogger.install()
  wLogger.setupInterceptors(http, [http.getUri({ url: '/api/v1/auth/login' })])

  // The first screen needs only data that is stored on the phone. If the secure storage can't be read, for example after
  // the phone was restored from a backup, the client signs in again.
  const font = document.fonts.load("1rem 'Bricolage Grotesque Variable'", 'aľ') // otherwise the first texts would change their font
  await Promise.all([user.init().catch(logFailure), Translations.init(), recallTranslations(), font.catch(logFailure)])
  const router = makeRouter(Boolean(user.userPin))

  // Events outside the screens.
  followMaintenance()
  followDeepLinks(router)
  followHardwareBack(router)
  followLifecycle(router)
  guardLockedScreens(router)
  followOverlays(router)
  keepScreenFresh(router)
  ignoreSecondTaps()
  focusTappedButtons()
  showFocusToKeyboards()
  detectNetworkConnection().catch(logFailure)
  setupAllowedImpersonatedRoutes(router)
  leaveEndedView(router)

  app.use(router) // the first navigation starts here: its guards need the session
  await router.isReady()
  app.mount('#app')
  wLogger.setupRouter(router)

  await painted()
  await (await import('./app/behind-first-screen')).finishStart(router)
}

start().catch(logFailure)
