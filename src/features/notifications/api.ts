import { wHttp } from '../../core/http'
import type { Language } from '../../core/languages'
import type { NotificationService, NotificationTopic } from './records'

export interface NotificationPreferencesPayload {
  locale: Language
  topics: NotificationTopic[]
}
interface Saved {
  /** Absent if nothing has been saved yet. */
  data?: { topics?: NotificationTopic[] }
}

const preferences = '/api/v1/auth/settings/notification-preferences'

export const notificationsApi = {
  getSavedNotificationSettings: (service: NotificationService) => wHttp.get_auth<Saved>(`${preferences}/${service}`),
  postNotificationSettings: (service: NotificationService, payload: NotificationPreferencesPayload) =>
    wHttp.post_auth(`${preferences}/${service}`, payload),
  confirmNotificationSettings: (service: NotificationService) =>
    wHttp.post_auth<Saved & { type?: NotificationService }>(`${preferences}/${service}/confirm`),
}
