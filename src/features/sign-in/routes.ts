import type { NavigationGuard } from 'vue-router'
import type { ScreenRoute } from '../../core/screen'
import { useUserStore } from '../../session/user'

/** A PIN that exists is changed only while the app is unlocked. */
const PinChangeGuard: NavigationGuard = () => {
  const { userPin, authedViaPinOrBio } = useUserStore()
  return !userPin || authedViaPinOrBio || { name: 'Settings' }
}

export default [
  {
    path: '/guest/login',
    name: 'Login',
    component: () => import('./Login.vue'),
    meta: { title: 'Prihlásenie', back: true, tab: 'Account', hideMenu: true, loginButton: false },
  },
  {
    path: '/guest/2fa',
    name: '2FA',
    component: () => import('./TwoFA.vue'),
    meta: { title: 'SMS Overenie', back: true, tab: 'Account', hideMenu: true, loginButton: false },
  },
  {
    path: '/fullscreen/pin',
    name: 'Pin',
    component: () => import('./Pin.vue'),
    meta: { title: 'Dobrý deň', back: true, hideMenu: true, loginButton: false, sharedView: true },
  },
  {
    path: '/fullscreen/pin-create',
    name: 'PinCreation',
    component: () => import('./PinCreation.vue'),
    beforeEnter: PinChangeGuard,
    meta: { title: 'Vytvorte si PIN', back: true, hideMenu: true, loginButton: false },
  },
  {
    path: '/authed/fullscreen/confirmation',
    name: 'Confirmation',
    component: () => import('./Confirmation.vue'),
    meta: { title: 'Čakajúce potvrdenie', back: true, tab: 'Account' },
  },
] satisfies ScreenRoute[]
