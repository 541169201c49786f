import { WEmitter } from './bus'
import { preferences } from './device'

/** Kinds of items that are marked as new until the client has seen them. */
type Kind = 'Blog' | 'Podcast' | 'Notification'

/** Each item is stored as a tag: "notification_7". */
const tags = async (list: 'new' | 'seen', kind: Kind) => (await preferences.get(`${list}${kind}Ids`)) ?? []

const addSeen = (kind: Kind, added: string[]) =>
  preferences.change(`seen${kind}Ids`, (seen) => [...new Set([...(seen ?? []), ...added])])

const kindOf = (type: string) => (type[0]!.toUpperCase() + type.slice(1)) as Kind

/** Counts the new items, and stores which of them the client has seen. */
export const BadgeStatus = {
  /** The tags of the new items that the client has not seen. */
  async unseen(kind: Kind) {
    const seen = new Set(await tags('seen', kind))
    return (await tags('new', kind)).filter((tag) => !seen.has(tag))
  },

  /** The number of unseen items, or an empty text instead of 0. */
  get: async (kind: Kind) => (await BadgeStatus.unseen(kind)).length || '',

  async markRead(type: Kind | Lowercase<Kind>, id: string | number) {
    const kind = kindOf(type)
    const tag = `${type.toLowerCase()}_${id}`
    if ((await BadgeStatus.unseen(kind)).includes(tag)) await addSeen(kind, [tag])
    WEmitter.eventBus.emit('hideNewTag', tag)
  },

  async markAllRead(kind: Kind) {
    await addSeen(kind, await BadgeStatus.unseen(kind))
    WEmitter.eventBus.emit('refreshBadges')
  },
}
