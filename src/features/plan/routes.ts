import type { ScreenRoute } from '../../core/screen'
import { AuthGuard } from '../../session/guards'

export default [
  {
    path: '/menu/authed/questionnaire-change',
    name: 'QuestionnaireChange',
    component: () => import('./QuestionnaireChange.vue'),
    beforeEnter: AuthGuard,
    meta: { title: 'Zmena investičného dotazníka', back: true, tab: 'Menu', transition: 'slide-left' },
  },
  {
    path: '/menu/authed/investment-plan-change',
    name: 'InvestmentPlanChange',
    component: () => import('./InvestmentPlanChange.vue'),
    beforeEnter: AuthGuard,
    meta: { title: 'Poradenstvo', back: true, tab: 'Menu', transition: 'slide-left' },
  },
  {
    path: '/menu/authed/investment-change-verify',
    name: 'InvestmentChangeVerify',
    component: () => import('./InvestmentChangeVerify.vue'),
    beforeEnter: AuthGuard,
    meta: { title: 'Overenie žiadosti', back: true, tab: 'Menu' },
  },
] satisfies ScreenRoute[]
