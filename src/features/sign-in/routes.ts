import type { ScreenRoute } from '../../core/screen'
import { CodeGuard } from './guards'

export default [
  {
    path: '/guest/login',
    name: 'Login',
    component: () => import('./Login.vue'),
    meta: { opensTo: 'everyone', title: 'Prihlásenie', back: true, tab: 'Account', hideMenu: true, loginButton: false },
  },
  {
    path: '/guest/2fa',
    name: '2FA',
    component: () => import('./TwoFA.vue'),
    beforeEnter: CodeGuard,
    meta: {
      opensTo: 'everyone',
      title: 'SMS Overenie',
      back: true,
      tab: 'Account',
      hideMenu: true,
      loginButton: false,
    },
  },
  {
    path: '/fullscreen/pin',
    name: 'Pin',
    component: () => import('./Pin.vue'),
    meta: { ownHeader: true, hideMenu: true },
  },
  {
    path: '/fullscreen/pin-create',
    name: 'PinCreation',
    component: () => import('./PinCreation.vue'),
    meta: { opensTo: 'everyone', title: 'Vytvorte si PIN', back: true, hideMenu: true, loginButton: false },
  },
  {
    path: '/authed/fullscreen/confirmation',
    name: 'Confirmation',
    component: () => import('./Confirmation.vue'),
    meta: { title: 'Čakajúce potvrdenie', back: true, tab: 'Account' },
  },
] satisfies ScreenRoute[]
