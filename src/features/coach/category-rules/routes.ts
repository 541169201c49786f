import { stepBack, emitEvent } from '../../../core/screen'
import trash from '@phosphor-icons/core/regular/trash.svg?raw'
import x from '@phosphor-icons/core/regular/x.svg?raw'
import type { ScreenRoute } from '../../../core/screen'

export default [
  {
    path: '/pfm/transactions/create-rule/:id',
    name: 'TransactionsCreateRule',
    component: () => import('./TransactionsCreateRule.vue'),
    meta: { title: 'Vytvorenie pravidla', largeTitle: 'page', tab: 'Pfm', hideMenu: true },
  },
  {
    path: '/pfm/category-rules',
    name: 'CategoryRules',
    component: () => import('./CategoryRules.vue'),
    meta: { title: 'Kategorizácia', back: true, tab: 'Pfm', hideMenu: true },
  },
  {
    path: '/pfm/category-rules/list',
    name: 'CategoryList',
    component: () => import('./CategoryList.vue'),
    meta: {
      title: 'Kategorizácia',
      back: true,
      tab: 'Pfm',
      hideMenu: true,
      actions: [{ icon: x, label: 'Zavrieť', tap: stepBack() }],
    },
  },
  {
    path: '/pfm/category-rules/rules',
    name: 'Rules',
    component: () => import('./Rules.vue'),
    meta: {
      title: 'Kategorizácia',
      back: true,
      tab: 'Pfm',
      hideMenu: true,
      actions: [{ icon: x, label: 'Zavrieť', tap: stepBack(2) }],
    },
  },
  {
    path: '/pfm/category-rules/rule',
    name: 'Rule',
    component: () => import('./Rule.vue'),
    meta: {
      title: 'Zmena pravidla',
      back: true,
      tab: 'Pfm',
      hideMenu: true,
      actions: [{ icon: trash, label: 'Zmazať pravidlo', tap: emitEvent('openDeleteRuleModal') }],
    },
  },
  {
    path: '/pfm/category-rules/change-category',
    name: 'ChangeCategory',
    component: () => import('./ChangeCategory.vue'),
    meta: {
      title: 'Zmena kategórie',
      back: true,
      tab: 'Pfm',
      hideMenu: true,
      actions: [{ icon: x, label: 'Zavrieť', tap: stepBack() }],
    },
  },
  {
    path: '/pfm/category-rules/change-subcategory',
    name: 'ChangeSubcategory',
    component: () => import('./ChangeSubcategory.vue'),
    meta: {
      title: 'Zmena kategórie',
      back: true,
      tab: 'Pfm',
      hideMenu: true,
      actions: [{ icon: x, label: 'Zavrieť', tap: stepBack(2) }],
    },
  },
] satisfies ScreenRoute[]
