import { pageStorage } from '../../../core/device'
import { emitEvent, type Tap } from '../../../core/screen'
import type { ScreenRoute } from '../../../core/screen'

const backFromList: Tap = async (...tapped) => (await import('../payment-lists')).backFromList(...tapped)

/** Goes up one level in the analysis, or leaves the screen from the top level. */
const leaveDrillDown: Tap = (...tapped) => {
  pageStorage.remove('scrollPosition')
  return emitEvent('goBack')(...tapped)
}

export default [
  {
    path: '/pfm/financialanalysis',
    name: 'financialAnalysis',
    component: () => import('./FinancialAnalysis.vue'),
    meta: { title: 'Kategórie platieb', back: leaveDrillDown, tab: 'Pfm' },
  },
  {
    path: '/pfm/filter-financialanalysis-by-account',
    name: 'FilterTransactionsByAccount',
    component: () => import('./FilterTransactionsByAccount.vue'),
    meta: { title: 'Filter - Účet', back: backFromList, tab: 'Pfm', hideMenu: true },
  },
  {
    path: '/pfm/filter-financialanalysis-by-date',
    name: 'FilterTransactionsByDate',
    component: () => import('./FilterTransactionsByDate.vue'),
    meta: { title: 'Filter - Dátum', back: backFromList, tab: 'Pfm' },
  },
] satisfies ScreenRoute[]
