import trash from '@phosphor-icons/core/regular/trash.svg?raw'
import type { ScreenRoute } from '../../../core/screen'

const component = () => import('../../../ui/EmptyPage.vue')

export default [
  {
    path: '/pfm/budgets',
    name: 'PfmBudgets',
    component,
    meta: {
      title: 'Rozpočty',
      back: (router, { query }) =>
        router.replace({ name: 'PfmDashboard', query: query.rule ? { rule: query.rule } : {} }),
      tab: 'Pfm',
      hideMenu: true,
    },
  },
  {
    path: '/pfm/budgets-intro',
    name: 'PfmBudgetsIntro',
    component,
    meta: { title: 'Prvý rozpočet', back: true, tab: 'Pfm' },
  },
  {
    path: '/pfm/budgets/budgets-categories',
    name: 'PfmBudgetsCategories',
    component,
    meta: { title: 'Kategória rozpočtu', back: true, tab: 'Pfm', hideMenu: true },
  },
  {
    path: '/pfm/budgets/budgets-subcategories',
    name: 'PfmBudgetsSubcategories',
    component,
    meta: { title: 'Kategória rozpočtu', back: true, tab: 'Pfm', hideMenu: true },
  },
  {
    path: '/pfm/budgets/create-budgets',
    name: 'PfmBudgetsCreateBudgets',
    component,
    meta: { title: 'Nový rozpočet', back: true, tab: 'Pfm', hideMenu: true },
  },
  {
    path: '/pfm/budgets/budget-detail',
    name: 'PfmBudgetsBudgetDetail',
    component,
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
