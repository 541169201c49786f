import type { ScreenRoute } from '../../core/screen'

export default [
  {
    path: '/menu/authed/shared-accounts',
    name: 'SharedAccounts',
    component: () => import('./SharedAccounts.vue'),
    meta: { title: 'Zdieľané účty', back: true, tab: 'Menu', transition: 'slide-left' },
  },
  {
    path: '/menu/authed/shared-accounts-awaiting',
    name: 'MultipleAccountsRequests',
    component: () => import('./MultipleAccountsRequests.vue'),
    meta: { title: 'Čakajúce žiadosti', back: true, tab: 'Menu', transition: 'slide-left' },
  },
  {
    path: '/menu/authed/share-account',
    name: 'MultipleAccountsShare',
    component: () => import('./MultipleAccountsShare.vue'),
    meta: { title: 'Zdielať účet', back: true, tab: 'Menu', transition: 'slide-left' },
  },
  {
    path: '/menu/authed/shared-accounts-removal',
    name: 'MultipleAccountsRemoval',
    component: () => import('./MultipleAccountsRemoval.vue'),
    meta: { title: 'Odstrániť účty', back: true, tab: 'Menu', transition: 'slide-left' },
  },
] satisfies ScreenRoute[]
