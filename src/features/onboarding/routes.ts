import type { ScreenRoute } from '../../core/screen'

export default [
  {
    path: '/onboarding/onboarding-slider',
    name: 'OnboardingSlider',
    component: () => import('./goal/OnboardingSlider.vue'),
    meta: { opensTo: 'guests', ownHeader: true, tab: 'Account', hideMenu: true, onInk: true },
  },
  {
    path: '/onboarding/questionnaire',
    name: 'OnboardingQuestionnaire',
    component: () => import('./goal/OnboardingQuestionnaire.vue'),
    meta: { opensTo: 'guests', ownHeader: true, tab: 'Account', hideMenu: true },
  },
  {
    path: '/onboarding/choose-product',
    name: 'ChooseProduct',
    component: () => import('./goal/ChooseProduct.vue'),
    meta: { opensTo: 'guests', ownHeader: true, tab: 'Account', hideMenu: true },
  },
  {
    path: '/onboarding/analysis-questionnaire',
    name: 'AnalysisQuestionnaire',
    component: () => import('./analysis/AnalysisQuestionnaire.vue'),
    meta: { opensTo: 'guests', ownHeader: true, tab: 'Account', hideMenu: true, loginButton: false },
  },
  {
    path: '/onboarding/investment-plan',
    name: 'InvestmentPlan',
    component: () => import('./plan/InvestmentPlan.vue'),
    meta: { opensTo: 'guests', ownHeader: true, tab: 'Account', hideMenu: true, loginButton: false },
  },
  {
    path: '/onboarding/registration',
    name: 'Registration',
    component: () => import('./Registration.vue'),
    meta: { opensTo: 'guests', ownHeader: true, tab: 'Account', hideMenu: true, loginButton: false },
  },
  {
    path: '/onboarding/verify-user',
    name: 'VerifyUser',
    component: () => import('./VerifyUser.vue'),
    meta: { opensTo: 'guests', ownHeader: true, tab: 'Account', hideMenu: true, loginButton: false },
  },
  {
    path: '/onboarding/personal-data',
    name: 'PersonalData',
    component: () => import('./PersonalData.vue'),
    meta: { opensTo: 'guests', ownHeader: true, tab: 'Account', hideMenu: true, loginButton: false },
  },
  {
    path: '/onboarding/validation',
    name: 'Validation',
    component: () => import('./Validation.vue'),
    meta: { opensTo: 'guests', ownHeader: true, tab: 'Account', hideMenu: true, loginButton: false },
  },
  {
    path: '/onboarding/contract',
    name: 'Contract',
    component: () => import('./contract/Contract.vue'),
    meta: { opensTo: 'guests', ownHeader: true, tab: 'Account', hideMenu: true, loginButton: false },
  },
  {
    path: '/onboarding/payment',
    name: 'Payment',
    component: () => import('./Payment.vue'),
    meta: { opensTo: 'guests', ownHeader: true, tab: 'Account', hideMenu: true, ownsAddress: true },
  },
] satisfies ScreenRoute[]
