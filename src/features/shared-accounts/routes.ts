import type { ScreenRoute } from '../../core/screen'
import { AuthGuard } from '../../session/guards'

const component = () => import('../../ui/EmptyPage.vue')

export default [
  {
    path: '/menu/authed/shared-accounts',
    name: 'SharedAccounts',
    component,
    beforeEnter: AuthGuard,
    meta: { title: 'Zdieľané účty', back: true, tab: 'Menu', transition: 'slide-left' },
  },
  {
    path: '/menu/authed/shared-accounts-awaiting',
    name: 'MultipleAccountsRequests',
    component,
    beforeEnter: AuthGuard,
    meta: { title: 'Čakajúce žiadosti', back: true, tab: 'Menu', transition: 'slide-left' },
  },
  {
    path: '/menu/authed/share-account',
    name: 'MultipleAccountsShare',
    component,
    beforeEnter: AuthGuard,
    meta: { title: 'Zdielať účet', back: true, tab: 'Menu', transition: 'slide-left' },
  },
  {
    path: '/menu/authed/shared-accounts-removal',
    name: 'MultipleAccountsRemoval',
    component,
    beforeEnter: AuthGuard,
    meta: { title: 'Odstrániť účty', back: true, tab: 'Menu', transition: 'slide-left' },
  },
] satisfies ScreenRoute[]
