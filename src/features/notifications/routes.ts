import { MenuAnimation, emitEvent } from '../../core/screen'
import check from '@phosphor-icons/core/regular/check.svg?raw'
import trash from '@phosphor-icons/core/regular/trash.svg?raw'
import type { ScreenRoute } from '../../core/screen'

export default [
  {
    path: '/guest/notifications',
    name: 'Notifications',
    component: () => import('./NotificationsList.vue'),
    meta: {
      title: 'Notifikácie',
      back: true,
      tab: 'Notifications',
      opensTo: 'guests',
      actions: [
        {
          icon: check,
          label: 'Označiť všetky ako prečítané',
          tap: async () => (await import('./mark-read')).markNotificationsAsRead(),
        },
        { icon: trash, label: 'Vymazať', tap: emitEvent('deleteAllNotifications') },
      ],
    },
  },
  {
    path: '/menu/notifications/settings',
    name: 'NotificationsSettings',
    component: () => import('./NotificationsSettings.vue'),
    beforeEnter: MenuAnimation,
    meta: { title: 'Nastavenie notifikácií', back: true, tab: 'Menu', opensTo: 'guests', transition: 'slide-left' },
  },
] satisfies ScreenRoute[]
