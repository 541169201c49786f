import { emitEvent, type ScreenRoute } from '../../../core/screen'

export default [
  {
    path: '/pfm/financialanalysis',
    name: 'financialAnalysis',
    component: () => import('./FinancialAnalysis.vue'),
    meta: { title: 'Kategórie platieb', back: emitEvent('goBack'), tab: 'Pfm' },
  },
  {
    path: '/pfm/filter-financialanalysis-by-account',
    name: 'FilterTransactionsByAccount',
    component: () => import('./FilterTransactionsByAccount.vue'),
    meta: { title: 'Filter - Účet', back: true, tab: 'Pfm', hideMenu: true },
  },
  {
    path: '/pfm/filter-financialanalysis-by-date',
    name: 'FilterTransactionsByDate',
    component: () => import('./FilterTransactionsByDate.vue'),
    meta: { title: 'Filter - Dátum', back: true, tab: 'Pfm' },
  },
] satisfies ScreenRoute[]
