import type { ScreenRoute } from '../../../core/screen'

export default [
  {
    path: '/pfm/dashboard',
    name: 'PfmDashboard',
    component: () => import('./PfmDashboard.vue'),
    meta: { title: 'Finančný kouč', tab: 'Pfm' },
  },
] satisfies ScreenRoute[]
