import type { ScreenRoute } from '../../../core/screen'

export default [
  {
    path: '/pfm/consents',
    name: 'PfmConsents',
    component: () => import('./PfmConsents.vue'),
    meta: { title: 'Udelené súhlasy', back: true, hideMenu: true },
  },
  {
    path: '/pfm/bank-transfers',
    name: 'PfmBankTransfers',
    component: () => import('./PfmBankTransfers.vue'),
    meta: { title: 'Bankové prevody', back: true, tab: 'Pfm', hideMenu: true },
  },
  {
    path: '/pfm/delete',
    name: 'PfmDeleteAcc',
    component: () => import('./PfmDeleteAcc.vue'),
    meta: { title: 'Zmazať konto', back: true, hideMenu: true },
  },
] satisfies ScreenRoute[]
