import { BadgeStatus } from '../../core/badge-status'
import { preferences } from '../../core/device'
import { presentToast } from '../../ui/notes/toast'

export async function markNotificationsAsRead() {
  const tags = await preferences.get('newNotificationIds')
  if (!tags) return // no push has ever come
  for (const tag of tags) await BadgeStatus.markRead('notification', tag.slice('notification_'.length))
  await presentToast('Všetky notifikácie boli označené ako prečítané.', 'success')
}
