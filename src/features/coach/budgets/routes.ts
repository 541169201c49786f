import trash from '@phosphor-icons/core/regular/trash.svg?raw'
import type { Guard, ScreenRoute } from '../../../core/screen'
import { returnTo } from '../../../core/way-back'

/** After the first budget is saved, the list replaces the introduction. */
const SavedBudgetGuard: Guard = (_, from) => from.name !== 'PfmBudgetsCreateBudgets' || { name: 'PfmBudgets' }

export default [
  {
    path: '/pfm/budgets',
    name: 'PfmBudgets',
    component: () => import('./PfmBudgets.vue'),
    meta: {
      title: 'Rozpočty',
      back: (router, { query }) =>
        returnTo(router, { name: 'PfmDashboard', query: query.rule ? { rule: query.rule } : {} }),
      tab: 'Pfm',
      hideMenu: true,
    },
  },
  {
    path: '/pfm/budgets-intro',
    name: 'PfmBudgetsIntro',
    component: () => import('./PfmBudgetsIntro.vue'),
    beforeEnter: SavedBudgetGuard,
    meta: { title: 'Prvý rozpočet', back: true, tab: 'Pfm' },
  },
  {
    path: '/pfm/budgets/budgets-categories',
    name: 'PfmBudgetsCategories',
    component: () => import('./PfmBudgetsCategories.vue'),
    meta: { title: 'Kategória rozpočtu', back: true, tab: 'Pfm', hideMenu: true },
  },
  {
    path: '/pfm/budgets/budgets-subcategories',
    name: 'PfmBudgetsSubcategories',
    component: () => import('./PfmBudgetsSubcategories.vue'),
    meta: { title: 'Kategória rozpočtu', back: true, tab: 'Pfm', hideMenu: true },
  },
  {
    path: '/pfm/budgets/create-budgets',
    name: 'PfmBudgetsCreateBudgets',
    component: () => import('./PfmBudgetsCreateBudgets.vue'),
    meta: { title: 'Nový rozpočet', back: true, tab: 'Pfm', hideMenu: true },
  },
  {
    path: '/pfm/budgets/budget-detail',
    name: 'PfmBudgetsBudgetDetail',
    component: () => import('./PfmBudgetsBudgetDetail.vue'),
    meta: {
      title: 'Úprava rozpočtu',
      back: true,
      tab: 'Pfm',
      hideMenu: true,
      actions: [
        {
          icon: trash,
          label: 'Zmazať rozpočet',
          sheet: () => import('./ADeleteBudgetModal.vue'),
          done: async (...tapped) => (await import('./delete')).deleteShownBudget(...tapped),
        },
      ],
    },
  },
] satisfies ScreenRoute[]
