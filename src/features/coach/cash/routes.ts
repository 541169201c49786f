import info from '@phosphor-icons/core/regular/info.svg?raw'
import type { ScreenRoute } from '../../../core/screen'
import { NewPaymentGuard } from './guards'

export default [
  {
    path: '/pfm/cash-currency',
    name: 'CashCurrency',
    component: () => import('./CashCurrency.vue'),
    meta: {
      title: 'Vytvorenie hotovostného účtu',
      back: true,
      tab: 'Pfm',
      hideMenu: true,
      actions: [
        {
          icon: info,
          label: 'Vysvetlenie',
          info: {
            text: 'V Koučovi môžete zaznamenávať aj hotovostné príjmy a výdavky. Vytvorte si hotovostný účet a nastavte zostatok, aký máte vo svojej peňaženke.',
          },
        },
      ],
    },
  },
  {
    path: '/pfm/cash-balance',
    name: 'CashBalance',
    component: () => import('./CashBalance.vue'),
    meta: { title: 'Vytvorenie hotovostného účtu', back: true, tab: 'Pfm', hideMenu: true },
  },
  {
    path: '/pfm/transactions/new',
    name: 'TransactionsNew',
    component: () => import('./TransactionsNew.vue'),
    beforeEnter: NewPaymentGuard,
    meta: { title: 'Nová platba', back: true, tab: 'Pfm', hideMenu: true },
  },
  {
    path: '/pfm/transactions/new/account',
    name: 'TransactionsNewAccount',
    component: () => import('./TransactionsNewAccount.vue'),
    beforeEnter: NewPaymentGuard,
    meta: { title: 'Účet', back: true, tab: 'Pfm', hideMenu: true },
  },
  {
    path: '/pfm/transactions/new/category',
    name: 'TransactionsNewCategory',
    component: () => import('./TransactionsNewCategory.vue'),
    beforeEnter: NewPaymentGuard,
    meta: { title: 'Kategória', back: true, tab: 'Pfm', hideMenu: true },
  },
  {
    path: '/pfm/transactions/new/subcategory/:catId',
    name: 'TransactionsNewSubcategory',
    component: () => import('./TransactionsNewSubcategory.vue'),
    beforeEnter: NewPaymentGuard,
    meta: { title: 'Kategória', back: true, tab: 'Pfm', hideMenu: true },
  },
  {
    path: '/pfm/transactions/:id/withdraw',
    name: 'TransactionWithdraw',
    component: () => import('./TransactionWithdraw.vue'),
    meta: { title: 'Výber z ATM', back: true, tab: 'Pfm', hideMenu: true },
  },
] satisfies ScreenRoute[]
