/** A topic with the client's choice. Lists of the server may hold more fields; they are sent back as they came. */
export interface NotificationTopic {
  group_id: string
  /** Slovak texts, like `title`: looked up when they are shown. */
  group_title: string
  /** Of a push topic the name at the push service, behind the language; else the category of the consent. */
  id: string
  title: string
  is_subscribed: boolean
  /** Push topics: joins the list only when somebody has signed in. */
  isLoginRequired?: boolean
  /** `deposit_notification` only: deposits from this many euros on, 0 to 1000. */
  deposit_notification_amount?: number
  displayAmmountField?: boolean
}
export type OfferedTopic = Omit<NotificationTopic, 'is_subscribed'>

/** Push topics come from the push service, consents from the engagement platform. */
export type NotificationService = 'firebase' | 'exponea'

/** A push as the app keeps it: the sender's own fields, and these. */
export interface NotificationRecord {
  id: string
  /** When the app stored it. */
  date: number
  title: string
  body?: string
  /** "2fa" (a confirmation, with `hash`), "app" (no screen), or a path with "_" for "/" and without the first one. */
  navigate?: string
  hash?: string
  image?: string
  icon?: string
  topic?: string
  category?: string
}
