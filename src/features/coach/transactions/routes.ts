import type { ScreenRoute } from '../../../core/screen'

export default [
  {
    path: '/pfm/transactions',
    name: 'PfmTransactions',
    component: () => import('./PfmTransactions.vue'),
    meta: { title: 'Platby', back: true, tab: 'Pfm' },
  },
  {
    path: '/pfm/transactions/filter/search',
    name: 'TransactionsSearch',
    component: () => import('./TransactionsSearch.vue'),
    meta: { title: 'Platby', back: true, tab: 'Pfm', hideMenu: true },
  },
  {
    path: '/pfm/transactions/filter/date',
    name: 'TransactionsFilterByDate',
    component: () => import('./TransactionsFilterByDate.vue'),
    meta: { title: 'Filter - Dátum', back: true, tab: 'Pfm', hideMenu: true },
  },
  {
    path: '/pfm/transactions/filter/account',
    name: 'TransactionsFilterAccounts',
    component: () => import('./TransactionsFilterAccounts.vue'),
    meta: { title: 'Filter - Účet', back: true, tab: 'Pfm', hideMenu: true },
  },
] satisfies ScreenRoute[]
