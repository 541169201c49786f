import { BadgeStatus } from '../../core/badge-status'
import { preferences } from '../../core/device'
import { presentToast } from '../../ui/notes/toast'

export async function markNotificationsAsRead() {
  if (!(await preferences.get('newNotificationIds'))) return // there has never been a notification
  await BadgeStatus.markAllRead('Notification')
  await presentToast('Všetky notifikácie boli označené ako prečítané.', 'success')
}
