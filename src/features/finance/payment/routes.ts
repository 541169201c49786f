import { tell } from '../../../core/screen'
import trash from '@phosphor-icons/core/regular/trash.svg?raw'
import type { ScreenRoute } from '../../../core/screen'

const component = () => import('../../../ui/EmptyPage.vue')

export default [
  {
    path: '/pfm/transactions/:id',
    name: 'TransactionDetail',
    component,
    meta: { title: 'Detail platby', back: true, tab: 'Pfm', hideMenu: true, transition: 'slide-left' },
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
] satisfies ScreenRoute[]
