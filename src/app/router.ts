import { createRouter, createWebHashHistory, type RouteRecordRaw } from 'vue-router'
import { followNavigations } from '../core/navigation'
import type { ScreenRoute } from '../core/screen'
import { startHistoryHere, guardWayBack } from '../core/way-back'
import { onSignOut } from '../session/sign-out'

/** Every feature lists its screens in its routes.ts. */
const tables = import.meta.glob<ScreenRoute[]>('../features/**/routes.ts', { eager: true, import: 'default' })
const screens = Object.values(tables).flat()

/** `hasPin`: a client has used the app on this phone before. */
export function makeRouter(hasPin: boolean) {
  const start = hasPin ? '/fullscreen/pin?navTo=/authed/accounts' : '/onboarding/onboarding-slider'
  const routes = [
    { path: '/', redirect: start },
    { path: '/onboarding/', redirect: '/onboarding/analysis-questionnaire' },
    ...screens,
    { path: '/:unknown(.*)*', redirect: '/guest/content' }, // a push may name a screen that no longer exists
  ] as RouteRecordRaw[]
  const router = createRouter({ history: createWebHashHistory('/'), routes })
  followNavigations(router)
  guardWayBack(router)
  onSignOut(() => startHistoryHere(router)) // the addresses in the history also contain client data
  return router
}
