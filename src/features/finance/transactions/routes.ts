import type { ScreenRoute, Tap } from '../../../core/screen'

const backFromList: Tap = async (...tapped) => (await import('../payment-lists')).backFromList(...tapped)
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
