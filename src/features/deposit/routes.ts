import { emitEvent } from '../../core/screen'
import { QuickDepositTutorialAnimation, QuickDepositTutorialGuard } from './guards'
import question from '@phosphor-icons/core/regular/question.svg?raw'
import type { ScreenRoute } from '../../core/screen'

export default [
  {
    path: '/authed/fullscreen/quick-deposit',
    name: 'QuickDeposit',
    component: () => import('./QuickDeposit.vue'),
    beforeEnter: QuickDepositTutorialGuard,
    meta: {
      title: 'Rýchly vklad',
      back: true,
      tab: 'Menu',
      transition: 'slide-left',
      sharedView: true,
      ownsAddress: true,
      actions: [{ icon: question, label: 'Vysvetlenie', tap: emitEvent('openQuickDepositTutorial') }],
    },
  },
  {
    path: '/authed/fullscreen/quick-deposit-tutorial',
    name: 'QuickDepositTutorial',
    component: () => import('./QuickDepositTutorial.vue'),
    beforeEnter: QuickDepositTutorialAnimation,
    meta: { title: 'Ako funguje rýchly vklad?', back: true, tab: 'Menu', transition: 'slide-left', sharedView: true },
  },
  {
    path: '/authed/fullscreen/quick-deposit-success',
    name: 'QuickDepositSuccess',
    component: () => import('./QuickDepositSuccess.vue'),
    meta: { title: 'QR kód pre rýchly vklad', largeTitle: 'page', tab: 'Menu', sharedView: true },
  },
] satisfies ScreenRoute[]
