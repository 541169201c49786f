import type { ScreenRoute } from '../../../core/screen'

const component = () => import('../../../ui/EmptyPage.vue')

export default [
  {
    path: '/pfm/consents',
    name: 'PfmConsents',
    component,
    meta: { title: 'Udelené súhlasy', back: true, hideMenu: true },
  },
  {
    path: '/pfm/bank-transfers',
    name: 'PfmBankTransfers',
    component,
    meta: { title: 'Bankové prevody', back: true, tab: 'Pfm', hideMenu: true },
  },
  {
    path: '/pfm/delete',
    name: 'PfmDeleteAcc',
    component,
    meta: { title: 'Zmazať konto', back: true, hideMenu: true },
  },
] satisfies ScreenRoute[]
