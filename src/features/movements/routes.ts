import sliders from '@phosphor-icons/core/regular/sliders-horizontal.svg?raw'
import { type ScreenRoute, stepBack, emitEvent } from '../../core/screen'
import { t } from '../../core/texts'

export default [
  {
    path: '/authed/accounts/:number/transactions',
    name: 'Transactions',
    component: () => import('./Transactions.vue'),
    meta: {
      title: 'Transakcie',
      back: stepBack(),
      tab: 'Account',
      transition: 'slide-left',
      sharedView: true,
      ownsAddress: true,
    },
  },
  {
    path: '/authed/accounts/:number/transactions/result',
    name: 'TransactionsResult',
    component: () => import('./TransactionsResult.vue'),
    meta: {
      title: ({ query }) => t(query.category === 'R' ? 'Nákup / Predaj' : 'Finančné pohyby'),
      back: true,
      tab: 'Account',
      sharedView: true,
      ownsAddress: true,
      actions: [{ icon: sliders, label: 'Filter v transakciách', tap: emitEvent('openTransactionsFilterModal') }],
    },
  },
  {
    path: '/authed/accounts/:number/transactions/filter',
    name: 'TransactionsFilter',
    component: () => import('./TransactionsFilter.vue'),
    meta: {
      title: 'Filter v transakciách',
      back: (router, { params, query }) => router.replace({ name: 'TransactionsResult', params, query }),
      tab: 'Account',
      ownsAddress: true,
    },
  },
] satisfies ScreenRoute[]
