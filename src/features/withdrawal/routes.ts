import question from '@phosphor-icons/core/regular/question.svg?raw'
import { type HeaderAction, type ScreenRoute, emitEvent } from '../../core/screen'
import { OrderAnswersGuard, OrderGuard } from './guards'

const conditions: HeaderAction = {
  icon: question,
  label: 'Vysvetlenie',
  sheet: () => import('./AWithdrawConditionsModal.vue'),
}

export default [
  {
    path: '/menu/authed/withdraw-questionnaire',
    name: 'WithdrawQuestionnaire',
    component: () => import('./WithdrawQuestionnaire.vue'),
    meta: {
      title: 'Výber finančných prostriedkov',
      back: true,
      tab: 'Menu',
      actions: [{ icon: question, label: 'Vysvetlenie', tap: emitEvent('openWithdrawQuestionnaireModal') }],
    },
  },
  {
    path: '/menu/withdraw',
    name: 'Withdraw',
    component: () => import('./Withdraw.vue'),
    beforeEnter: OrderAnswersGuard,
    meta: { title: 'Výber finančných prostriedkov', back: true, tab: 'Menu', actions: [conditions] },
  },
  {
    path: '/menu/withdraw-confirm',
    name: 'WithdrawConfirm',
    component: () => import('./WithdrawConfirm.vue'),
    beforeEnter: OrderGuard,
    meta: { title: 'Overiť pokyn na výber', back: true, tab: 'Menu', actions: [conditions] },
  },
] satisfies ScreenRoute[]
