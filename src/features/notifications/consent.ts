import { ExponeaTracking } from '../../core/tracking'
import { language } from '../../core/texts'
import type { NotificationTopic, OfferedTopic } from './records'

type Choice = Pick<NotificationTopic, 'id' | 'is_subscribed' | 'deposit_notification_amount'>

/** Reports a consent to the engagement platform. */
export const trackConsent = ({ id, is_subscribed, deposit_notification_amount = 0 }: Choice) =>
  ExponeaTracking.track('consent', {
    action: is_subscribed ? 'accept' : 'reject',
    valid_until: 'unlimited',
    category: id,
    language: language(),
    [id]: is_subscribed,
    ...(id === 'deposit_notification' && { deposit_notification_amount }),
  })

/** Adds the lowest amount to the topic for deposits. 0 means all deposits. */
export const withAmount = <T extends OfferedTopic>(topic: T): T =>
  topic.id === 'deposit_notification' && topic.deposit_notification_amount === undefined
    ? { ...topic, deposit_notification_amount: 0 }
    : topic
export const accepted = (topic: OfferedTopic): NotificationTopic => ({ ...withAmount(topic), is_subscribed: true })
