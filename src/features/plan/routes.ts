import type { ScreenRoute } from '../../core/screen'
import { AnswersGuard } from './guards'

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
    beforeEnter: AnswersGuard,
    meta: { title: 'Poradenstvo', back: true, tab: 'Menu', transition: 'slide-left' },
  },
] satisfies ScreenRoute[]
