import { BadgeStatus } from '../../core/badge-status'
import { preferences } from '../../core/device'
import { t } from '../../core/texts'
import { presentToast } from '../../ui/toast'

export async function markNotificationsAsRead() {
  const stored = await preferences.get('newNotificationIds')
  if (!stored) return
  for (const tag of JSON.parse(stored) as string[])
    await BadgeStatus.markRead('notification', tag.slice('notification_'.length))
  await presentToast(t('Všetky notifikácie boli označené ako prečítané.'), 'success')
}
