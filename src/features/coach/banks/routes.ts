import type { ScreenRoute } from '../../../core/screen'

export default [
  {
    path: '/pfm/accounts',
    name: 'PfmAccounts',
    component: () => import('./PfmAccounts.vue'),
    meta: { title: 'Tvoje účty', back: true, tab: 'Pfm', hideMenu: true },
  },
  {
    path: '/pfm/account-choose',
    name: 'PfmAccountChoose',
    component: () => import('./PfmAccountChoose.vue'),
    meta: { back: true, tab: 'Pfm', hideMenu: true },
  },
  {
    path: '/pfm/account-connect',
    name: 'AccountConnectIntro',
    component: () => import('./AccountConnectIntro.vue'),
    meta: { back: true, tab: 'Pfm', hideMenu: true },
  },
] satisfies ScreenRoute[]
