import { t, type TextKey } from '../../core/texts'
import type { NotificationTopic, OfferedTopic } from './records'

type OwnTopic = OfferedTopic & { group_title: TextKey; title: TextKey }

const content = { group_id: 'content', group_title: 'Content', isLoginRequired: false } as const
const other = { group_id: 'other', group_title: 'Iné', isLoginRequired: false } as const
const coach = { group_id: 'tovrik', group_title: 'Finančný kouč', isLoginRequired: true } as const

/** The available push topics. */
export const newCategories: OwnTopic[] = [
  { ...content, id: 'blog', title: 'Blogy' },
  { ...content, id: 'podcast', title: 'Kelvo podcasty' },
  { ...content, id: 'app_webinars', title: 'Webinár' },
  { ...other, id: 'recommendations', title: 'Odporúčania' },
  { ...other, id: 'app_other', title: 'Iné' },
  { ...coach, id: 'coach_advises', title: 'Kouč radí' },
  { ...coach, id: 'coach_budget', title: 'Kouč rozpočet' },
  { ...coach, id: 'coach_news_and_settings', title: 'Novinky a nastavenia' },
]

/** Push topics of earlier versions. Some devices are still subscribed to them. */
export const oldCategories = [
  'all',
  'spravy_blogs',
  'podcasty_tulivka',
  'podcasty_kelvoRadi',
  'podcasty_hostia',
  'video_tulivka',
  'video_kelvoRadi',
  'video_hostia',
  'ine_odporucania',
  'ine_kelvoNazivo',
  'ine_prieskumy',
  'ine_webinar',
  'ine_ine',
]

const marketing = { group_id: 'marketing', group_title: 'Marketing' } as const

/** The available consents. */
export const EXPONEA_TOPICS: OwnTopic[] = [
  { group_id: 'deposit', group_title: 'Vklady', id: 'deposit_notification', title: 'Vklady' },
  { ...marketing, id: 'discount_notification', title: 'Zľavy' },
  { ...marketing, id: 'rebalansing_notification', title: 'Rebalansing' },
  { ...marketing, id: 'securitie_purchase_and_sale_notification', title: 'Nákup a predaj cenných papierov' },
  { ...marketing, id: 'account_other', title: 'Ostatné' },
  { ...marketing, id: 'insurance_app', title: 'Informácie o poistení' },
]

/** Texts such as "Finančný kouč - Kouč radí", by topic, in the client's language. */
export const notificationGroupsTitled = () =>
  Object.fromEntries(newCategories.map(({ id, group_title, title }) => [id, `${t(group_title)} - ${t(title)}`]))

/** Groups topics by the title of their group. Keeps the order. */
export function notificationGroupsSorted(topics: NotificationTopic[]) {
  const groups: Record<string, NotificationTopic[]> = {}
  for (const topic of topics) (groups[topic.group_title] ??= []).push(topic)
  return groups
}
