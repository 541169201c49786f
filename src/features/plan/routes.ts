import type { ScreenRoute } from '../../core/screen'

export default [
  {
    path: '/menu/authed/questionnaire-change',
    name: 'QuestionnaireChange',
    component: () => import('./QuestionnaireChange.vue'),
    meta: { title: 'Zmena investičného dotazníka', back: true, tab: 'Menu', transition: 'slide-left' },
  },
  {
    path: '/menu/authed/investment-plan-change',
    name: 'InvestmentPlanChange',
    component: () => import('./InvestmentPlanChange.vue'),
    meta: { title: 'Poradenstvo', back: true, tab: 'Menu', transition: 'slide-left' },
  },
  {
    path: '/menu/authed/investment-change-verify',
    name: 'InvestmentChangeVerify',
    component: () => import('./InvestmentChangeVerify.vue'),
    meta: { title: 'Overenie žiadosti', back: true, tab: 'Menu' },
  },
] satisfies ScreenRoute[]
