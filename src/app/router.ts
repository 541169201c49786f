import { createRouter, createWebHashHistory, type RouteRecordRaw } from 'vue-router'
import type { ScreenRoute } from '../core/screen'
import { forgetWayBack, guardWayBack } from '../core/way-back'
import { AuthGuard } from '../session/guards'
import { onSignOut } from '../session/sign-out'
import MaintenanceScreen from './MaintenanceScreen.vue'

/** Every feature names its screens in its routes.ts. */
const tables = import.meta.glob<ScreenRoute[]>('../features/**/routes.ts', { eager: true, import: 'default' })
const screens = Object.values(tables).flat()

/** Some groups are kept behind the session: their guard runs when one enters the group, not between its screens. */
const groups: [path: string, guard?: typeof AuthGuard][] = [
  ['/authed/fullscreen', AuthGuard],
  ['/authed', AuthGuard],
  ['/pfm', AuthGuard],
  ['/life-insurance', AuthGuard],
  ['/guest'],
  ['/menu'],
  ['/onboarding'],
  ['/fullscreen'],
]
const groupOf = (screen: ScreenRoute) => groups.find(([path]) => screen.path.startsWith(`${path}/`))

/** `hasPin`: a client has used the app on this phone before. */
export function makeRouter(hasPin: boolean) {
  const start = hasPin ? '/fullscreen/pin?navTo=/authed/accounts' : '/onboarding/onboarding-slider'
  const routes = [
    { path: '/', redirect: start },
    { path: '/onboarding/', redirect: '/onboarding/analysis-questionnaire' },
    ...groups.map((group) => ({
      path: group[0],
      beforeEnter: group[1],
      children: screens.filter((screen) => groupOf(screen) === group),
    })),
    {
      path: '/maintenance',
      name: 'Maintenance',
      component: MaintenanceScreen,
      meta: { ownHeader: true, hideMenu: true },
    },
    { path: '/:unknown(.*)*', redirect: '/guest/content' }, // a push may name a screen that is no more
  ] as RouteRecordRaw[]
  const router = createRouter({ history: createWebHashHistory('/'), routes })
  guardWayBack(router)
  onSignOut(() => forgetWayBack(router)) // addresses tell of the client, too
  return router
}
