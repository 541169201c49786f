import type { ScreenRoute } from '../../../core/screen'

const component = () => import('../../../ui/EmptyPage.vue')

export default [
  {
    path: '/pfm/dashboard',
    name: 'PfmDashboard',
    component,
    meta: { title: 'Finančný kouč', tab: 'Pfm' },
  },
] satisfies ScreenRoute[]
