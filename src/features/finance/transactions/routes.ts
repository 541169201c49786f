import { backFromList } from '../payment-lists'
import type { ScreenRoute } from '../../../core/screen'

const component = () => import('../../../ui/EmptyPage.vue')

export default [
  {
    path: '/pfm/transactions',
    name: 'PfmTransactions',
    component,
    meta: { title: 'Platby', back: backFromList, tab: 'Pfm' },
  },
  {
    path: '/pfm/transactions/filter/search',
    name: 'TransactionsSearch',
    component,
    meta: { title: 'Platby', back: true, tab: 'Pfm', hideMenu: true },
  },
  {
    path: '/pfm/transactions/filter/date',
    name: 'TransactionsFilterByDate',
    component,
    meta: { title: 'Filter - Dátum', back: true, tab: 'Pfm', hideMenu: true },
  },
  {
    path: '/pfm/transactions/filter/account',
    name: 'TransactionsFilterAccounts',
    component,
    meta: { title: 'Filter - Účet', back: true, tab: 'Pfm', hideMenu: true },
  },
] satisfies ScreenRoute[]
