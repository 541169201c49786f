import { IonicVue } from '@ionic/vue'
import { VueQueryPlugin } from '@tanstack/vue-query'
import { createPinia } from 'pinia'
import { createApp } from 'vue'
import App from './app/App.vue'
import { detectNetworkConnection } from './app/connection'
import { followDeepLinks } from './app/deep-links'
import { followHardwareBack } from './app/hardware-back'
import { followLifecycle } from './app/lifecycle'
import { followMaintenance } from './app/maintenance'
import { loadChat, loadLogCollector } from './app/outside-scripts'
import { followOverlays } from './app/overlays'
import { makeRouter } from './app/router'
import { syncTranslations } from './app/server-texts'
import { setupAllowedImpersonatedRoutes } from './app/shared-view'
import { followStatusBar } from './app/status-bar'
import './app/style.css'
import { fnRefreshToken } from './app/token-refresh'
import { secureStore } from './core/device'
import { http } from './core/http'
import { HttpMock } from './core/http-mock'
import { logFailure, wLogger } from './core/log'
import { queryClient } from './core/query'
import { refreshExpired } from './core/refresh'
import { ExponeaTracking } from './core/tracking'
import { Translations } from './core/translations'
import { useInsuranceStore } from './features/insurance'
import { Notifications, useNotificationsStore } from './features/notifications'
import { useOnboardingStore } from './features/onboarding'
import { PoolPendingRequest } from './session/poll'
import { useUserStore } from './session/user'
import { openReviewModal } from './features/review'

async function start() {
  const app = createApp(App)
  app.use(createPinia()).use(IonicVue, { mode: 'ios' }).use(VueQueryPlugin, { queryClient })
  const user = useUserStore()

  // What sees every call: of those that act on requests, the last one comes first.
  HttpMock.init()
  refreshExpired.init({
    keyToken: 'Authorization',
    fnRefreshToken: () => fnRefreshToken(router),
    currentToken: () => user.JWT,
  })
  wLogger.install()
  wLogger.setupInterceptors(http, [http.getUri({ url: '/api/v1/auth/login' })])
  const serverTexts = syncTranslations() // on its way while the phone is asked

  // A key store that can't be read, as after the phone was restored from a backup, means a new sign-in.
  const [pin] = await Promise.all([secureStore.get('userPin').catch(logFailure), Translations.init()])
  const router = makeRouter(Boolean(pin))

  // What happens outside the screens.
  followMaintenance(router)
  followDeepLinks(router)
  followHardwareBack(router)
  followLifecycle(router)
  followOverlays(router)
  detectNetworkConnection().catch(logFailure)
  setupAllowedImpersonatedRoutes(router)

  const session = user.init().then(firstLoads, logFailure)
  const patience = new Promise((end) => setTimeout(end, 5000)) // a silent server keeps nobody from the first screen
  await Promise.race([Promise.all([serverTexts, session]), patience])

  app.use(router) // the first navigation starts here: its guards need the session
  await router.isReady()
  app.mount('#app')
  wLogger.setupRouter(router)
  await new Promise((painted) => requestAnimationFrame(() => setTimeout(painted)))

  // Behind the first screen.
  loadLogCollector()
  setTimeout(() => PoolPendingRequest.setPoolInterval(), 3000)
  followStatusBar(router)
  await ExponeaTracking.init(() => user.getExponeaCookie())
  loadChat()
  await Notifications.init(router)
  openReviewModal()
}

function firstLoads() {
  useInsuranceStore().init()
  useOnboardingStore().init()
  useNotificationsStore().init()
}

start().catch(logFailure)
