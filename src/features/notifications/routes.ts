import { MenuAnimation, tell } from '../../core/screen'
import check from '@phosphor-icons/core/regular/check.svg?raw'
import trash from '@phosphor-icons/core/regular/trash.svg?raw'
import type { ScreenRoute } from '../../core/screen'
import { AuthGuard } from '../../session/guards'

export default [
  {
    path: '/guest/notifications',
    name: 'Notifications',
    component: () => import('./NotificationsList.vue'),
    beforeEnter: AuthGuard,
    meta: {
      title: 'Notifikácie',
      back: true,
      tab: 'Notifications',
      openToGuests: true,
      actions: [
        {
          icon: check,
          label: 'Označiť všetky ako prečítané',
          tap: async () => (await import('./mark-read')).markNotificationsAsRead(),
        },
        { icon: trash, label: 'Vymazať', tap: tell('deleteAllNotifications') },
      ],
    },
  },
  {
    path: '/menu/notifications/settings',
    name: 'NotificationsSettings',
    component: () => import('./NotificationsSettings.vue'),
    beforeEnter: [AuthGuard, MenuAnimation],
    meta: { title: 'Nastavenie notifikácií', back: true, tab: 'Menu', openToGuests: true, transition: 'slide-left' },
  },
] satisfies ScreenRoute[]
