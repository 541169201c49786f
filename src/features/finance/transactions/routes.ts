import { tell } from '../../../core/screen'
import { backFromList } from '../payment-lists'
import trash from '@phosphor-icons/core/regular/trash.svg?raw'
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
  {
    path: '/pfm/transactions/:id',
    name: 'TransactionDetail',
    component,
    meta: { title: 'Detail platby', back: true, tab: 'Pfm', hideMenu: true },
  },
  {
    path: '/pfm/transactions/:id/change-category',
    name: 'TransactionChangeCategory',
    component,
    meta: { title: 'Kategória', back: true, tab: 'Pfm', hideMenu: true },
  },
  {
    path: '/pfm/transactions/:id/change-subcategory/:catId',
    name: 'TransactionChangeSubcategory',
    component,
    meta: { title: 'Kategória', back: true, tab: 'Pfm', hideMenu: true },
  },
  {
    path: '/pfm/transactions/:id/change-account',
    name: 'TransactionChangeAccount',
    component,
    meta: { title: 'Zmena účtu', back: true, tab: 'Pfm', hideMenu: true },
  },
  {
    path: '/pfm/transactions/:id/withdraw',
    name: 'TransactionWithdraw',
    component,
    meta: { title: 'Výber z ATM', back: true, tab: 'Pfm', hideMenu: true },
  },
  {
    path: '/pfm/transactions/:id/cut',
    name: 'TransactionCut',
    component,
    meta: {
      title: 'Rozdeliť platbu',
      back: true,
      tab: 'Pfm',
      hideMenu: true,
      actions: [{ icon: trash, label: 'Vymazať', tap: tell('deleteSplit') }],
    },
  },
  {
    path: '/pfm/transactions/new',
    name: 'TransactionsNew',
    component,
    meta: { title: 'Nová platba', back: true, tab: 'Pfm', hideMenu: true },
  },
  {
    path: '/pfm/transactions/new/account',
    name: 'TransactionsNewAccount',
    component,
    meta: { title: 'Účet', back: true, tab: 'Pfm', hideMenu: true },
  },
  {
    path: '/pfm/transactions/new/category',
    name: 'TransactionsNewCategory',
    component,
    meta: { title: 'Kategória', back: true, tab: 'Pfm', hideMenu: true },
  },
  {
    path: '/pfm/transactions/new/subcategory/:catId',
    name: 'TransactionsNewSubcategory',
    component,
    meta: { title: 'Kategória', back: true, tab: 'Pfm', hideMenu: true },
  },
] satisfies ScreenRoute[]
