import type { ScreenRoute } from '../../core/screen'

// PEPP is the European pension product. In Poland it is called OIPE.
export default [
  {
    path: '/menu/authed/pepp-beneficiaries-change',
    name: 'PeppBeneficiariesChange',
    component: () => import('./PeppBeneficiariesChange.vue'),
    meta: { title: 'Oprávnené osoby', back: true, tab: 'Menu', transition: 'slide-left' },
  },
  {
    path: '/onboarding/pepp-beneficiaries',
    name: 'PEPPBeneficiaries',
    component: () => import('./PEPPBeneficiaries.vue'),
    meta: { opensTo: 'guests', ownHeader: true, tab: 'Account', hideMenu: true, loginButton: false },
  },
  {
    path: '/onboarding/pepp-kid',
    name: 'PeppKid',
    component: () => import('./PeppKid.vue'),
    meta: { opensTo: 'guests', ownHeader: true, tab: 'Account', hideMenu: true, loginButton: false },
  },
] satisfies ScreenRoute[]
