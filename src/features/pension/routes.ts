import type { ScreenRoute } from '../../core/screen'
import { AuthGuard } from '../../session/guards'

export default [
  {
    path: '/menu/authed/pepp-beneficiaries-change',
    name: 'PeppBeneficiariesChange',
    component: () => import('./PeppBeneficiariesChange.vue'),
    beforeEnter: AuthGuard,
    meta: { title: 'Oprávnené osoby', back: true, tab: 'Menu', transition: 'slide-left' },
  },
  {
    path: '/menu/authed/pepp-beneficiaries-change-verify',
    name: 'PeppBeneficiariesChangeVerify',
    component: () => import('./PeppBeneficiariesChangeVerify.vue'),
    beforeEnter: AuthGuard,
    meta: { title: 'Overenie žiadosti', back: true, tab: 'Menu', transition: 'slide-left' },
  },
  {
    path: '/onboarding/pepp-beneficiaries',
    name: 'PEPPBeneficiaries',
    component: () => import('./PEPPBeneficiaries.vue'),
    meta: { ownHeader: true, tab: 'Account', hideMenu: true, loginButton: false },
  },
  {
    path: '/onboarding/pepp-kid',
    name: 'PeppKid',
    component: () => import('./PeppKid.vue'),
    meta: { ownHeader: true, tab: 'Account', hideMenu: true, loginButton: false },
  },
] satisfies ScreenRoute[]
