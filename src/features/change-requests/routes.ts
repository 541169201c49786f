import type { ScreenRoute } from '../../core/screen'
import { ChangeGuard } from './guards'

export default [
  {
    path: '/authed/verify-personal-data-change',
    name: 'VerifyPersonalDataChange',
    component: () => import('./ConfirmChange.vue'),
    beforeEnter: ChangeGuard,
    meta: { title: 'Overenie žiadosti', back: true, tab: 'Menu' },
  },
  {
    path: '/menu/authed/investment-change-verify',
    name: 'InvestmentChangeVerify',
    component: () => import('./ConfirmChange.vue'),
    beforeEnter: ChangeGuard,
    meta: { title: 'Overenie žiadosti', back: true, tab: 'Menu' },
  },
  {
    path: '/menu/authed/pepp-beneficiaries-change-verify',
    name: 'PeppBeneficiariesChangeVerify',
    component: () => import('./ConfirmChange.vue'),
    beforeEnter: ChangeGuard,
    meta: { title: 'Overenie žiadosti', back: true, tab: 'Menu', transition: 'slide-left' },
  },
] satisfies ScreenRoute[]
