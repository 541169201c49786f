import trash from '@phosphor-icons/core/regular/trash.svg?raw'
import type { ScreenRoute } from '../../../../core/screen'

export default [
  {
    path: '/pfm/account/:id',
    name: 'PfmAccount',
    component: () => import('./PfmAccount.vue'),
    meta: {
      title: 'Detail účtu',
      back: true,
      tab: 'Pfm',
      hideMenu: true,
      actions: [
        {
          icon: trash,
          label: 'Zmazať účet',
          tap: (router, { params }) => router.push({ name: 'PfmAccountDelete', params }),
        },
      ],
    },
  },
  {
    path: '/pfm/account/:id/delete',
    name: 'PfmAccountDelete',
    component: () => import('./PfmAccountDelete.vue'),
    meta: { title: 'Zmazať účet', back: true, tab: 'Pfm', hideMenu: true },
  },
] satisfies ScreenRoute[]
