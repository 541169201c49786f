import bell from '@phosphor-icons/core/regular/bell.svg?raw'
import type { ScreenRoute } from '../../core/screen'
import { AccountTransactionsRedirect } from './guards'

const component = () => import('./AccountsDashboard.vue')

export default [
  {
    path: '/authed/accounts',
    name: 'AccountsDashboard',
    component,
    meta: {
      title: 'Domov',
      accountSwitcher: true,
      tab: 'Account',
      sharedView: true,
      actions: [
        { icon: bell, label: 'Notifikácie', badge: true, tap: (router) => router.push({ name: 'Notifications' }) },
      ],
    },
  },
  {
    path: '/authed/accounts/transactions',
    name: 'AccountTransactions',
    component,
    beforeEnter: AccountTransactionsRedirect,
    meta: {},
  },
] satisfies ScreenRoute[]
