/** A topic with the client's choice. It may contain unknown fields of the server, which must be sent back unchanged. */
export interface NotificationTopic {
  group_id: string
  /** In Slovak, like `title`. Translated on the screen. */
  group_title: string
  /** For a push topic: its name at the push service, without the language. For a consent: its category. */
  id: string
  title: string
  is_subscribed: boolean
  /** For push topics: available only after sign-in. */
  isLoginRequired?: boolean
  /** Only for `deposit_notification`: the lowest amount in euros, from 0 to 1000. */
  deposit_notification_amount?: number
  displayAmmountField?: boolean
}
export type OfferedTopic = Omit<NotificationTopic, 'is_subscribed'>

/** 'firebase': topics of the push service. 'exponea': consents of the engagement platform. */
export type NotificationService = 'firebase' | 'exponea'

/** A stored notification. The fields of the sender are also included. */
export interface NotificationRecord {
  id: string
  /** The time when the app stored it. */
  date: number
  title: string
  body?: string
  /** "2fa" (a confirmation, with `hash`), "app" (no screen), or a path without the first "/" and with "_" for "/". */
  navigate?: string
  hash?: string
  image?: string
  icon?: string
  topic?: string
  category?: string
}
