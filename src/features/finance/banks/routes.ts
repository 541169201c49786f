import { tell } from '../../../core/screen'
import trash from '@phosphor-icons/core/regular/trash.svg?raw'
import x from '@phosphor-icons/core/regular/x.svg?raw'
import type { ScreenRoute } from '../../../core/screen'

const component = () => import('../../../ui/EmptyPage.vue')

export default [
  {
    path: '/pfm/account-connect',
    name: 'AccountConnectIntro',
    component,
    meta: { back: true, tab: 'Pfm', hideMenu: true },
  },
  {
    path: '/pfm/bank-consent',
    name: 'BankConsent',
    component,
    meta: { title: 'Súhlas klienta', back: true, tab: 'Pfm' },
  },
  {
    path: '/pfm/accounts',
    name: 'PfmAccounts',
    component,
    meta: { title: 'Tvoje účty', back: true, tab: 'Pfm', hideMenu: true },
  },
  {
    path: '/pfm/account/:id',
    name: 'PfmAccount',
    component,
    meta: {
      title: 'Detail účtu',
      back: true,
      tab: 'Pfm',
      hideMenu: true,
      actions: [{ icon: trash, label: 'Zmazať účet', tap: tell('deleteThisAccount') }],
    },
  },
  {
    path: '/pfm/account/:id/delete',
    name: 'PfmAccountDelete',
    component,
    meta: { title: 'Zmazať účet', back: true, tab: 'Pfm', hideMenu: true },
  },
  {
    path: '/pfm/account-choose',
    name: 'PfmAccountChoose',
    component,
    meta: { back: true, tab: 'Pfm', hideMenu: true },
  },
  {
    path: '/pfm/bank-choose',
    name: 'BankChoose',
    component,
    meta: {
      title: 'Výber banky',
      back: true,
      tab: 'Pfm',
      hideMenu: true,
      actions: [
        {
          icon: x,
          label: 'Zavrieť',
          sheet: () => import('../../../ui/sheets/AConfirmModal.vue'),
          done: (router) => router.push({ name: 'PfmDashboard' }),
        },
      ],
    },
  },
] satisfies ScreenRoute[]
