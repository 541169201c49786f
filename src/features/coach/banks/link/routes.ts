import x from '@phosphor-icons/core/regular/x.svg?raw'
import type { ScreenRoute } from '../../../../core/screen'

export default [
  {
    path: '/pfm/bank-choose',
    name: 'BankChoose',
    component: () => import('./BankChoose.vue'),
    meta: {
      title: 'Výber banky',
      back: true,
      tab: 'Pfm',
      hideMenu: true,
      actions: [
        {
          icon: x,
          label: 'Zavrieť',
          sheet: () => import('../../../../ui/sheets/AConfirmModal.vue'),
          done: (router) => router.push({ name: 'PfmDashboard' }),
        },
      ],
    },
  },
  {
    path: '/pfm/bank-consent',
    name: 'BankConsent',
    component: () => import('./BankConsent.vue'),
    meta: { title: 'Súhlas klienta', back: true, tab: 'Pfm' },
  },
] satisfies ScreenRoute[]
