import { emitEvent } from '../../../core/screen'
import trash from '@phosphor-icons/core/regular/trash.svg?raw'
import type { Place, ScreenRoute } from '../../../core/screen'

/** Splitting a payment starts on the screen of the payment. */
async function needsSplit({ params }: Place) {
  const { usePaymentStore } = await import('./store')
  return usePaymentStore().splitData?.id === Number(params.id) || { name: 'TransactionDetail', params }
}

export default [
  {
    path: '/pfm/transactions/:id',
    name: 'TransactionDetail',
    component: () => import('./TransactionDetail.vue'),
    meta: { title: 'Detail platby', back: true, tab: 'Pfm', hideMenu: true, transition: 'slide-left' },
  },
  {
    path: '/pfm/transactions/:id/change-category',
    name: 'TransactionChangeCategory',
    component: () => import('./TransactionChangeCategory.vue'),
    meta: { title: 'Kategória', back: true, tab: 'Pfm', hideMenu: true },
  },
  {
    path: '/pfm/transactions/:id/change-subcategory/:catId',
    name: 'TransactionChangeSubcategory',
    component: () => import('./TransactionChangeSubcategory.vue'),
    meta: { title: 'Kategória', back: true, tab: 'Pfm', hideMenu: true },
  },
  {
    path: '/pfm/transactions/:id/change-account',
    name: 'TransactionChangeAccount',
    component: () => import('./TransactionChangeAccount.vue'),
    meta: { title: 'Zmena účtu', back: true, tab: 'Pfm', hideMenu: true },
  },
  {
    path: '/pfm/transactions/:id/cut',
    name: 'TransactionCut',
    component: () => import('./TransactionCut.vue'),
    beforeEnter: needsSplit,
    meta: {
      title: 'Rozdeliť platbu',
      back: true,
      tab: 'Pfm',
      hideMenu: true,
      actions: [{ icon: trash, label: 'Vymazať', tap: emitEvent('deleteSplit') }],
    },
  },
] satisfies ScreenRoute[]
