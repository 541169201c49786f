import { WEmitter } from './bus'
import { preferences } from './device'

/** What comes in new and is then seen. */
type Kind = 'Blog' | 'Podcast' | 'Notification'

/** An item is kept by its tag: "notification_7". */
const tags = async (list: 'new' | 'seen', kind: Kind) => (await preferences.get(`${list}${kind}Ids`)) ?? []

const kindOf = (type: string) => (type[0]!.toUpperCase() + type.slice(1)) as Kind

/** Knows which items are new, and which of them were seen. */
export const BadgeStatus = {
  /** The tags of all that are new and unseen. */
  async unseen(kind: Kind) {
    const seen = new Set(await tags('seen', kind))
    return (await tags('new', kind)).filter((tag) => !seen.has(tag))
  },

  /** How many are new and unseen; nothing instead of 0. */
  get: async (kind: Kind) => (await BadgeStatus.unseen(kind)).length || '',

  /** Several items are marked one after another: each call adds to what the one before has stored. */
  async markRead(type: Kind | Lowercase<Kind>, id: string | number) {
    const kind = kindOf(type)
    const tag = `${type.toLowerCase()}_${id}`
    const seen = await tags('seen', kind)
    if (!seen.includes(tag) && (await tags('new', kind)).includes(tag))
      await preferences.set(`seen${kind}Ids`, [...seen, tag])
    WEmitter.eventBus.emit('hideNewTag', tag)
  },

  async markAllRead(kind: Kind) {
    await preferences.set(`seen${kind}Ids`, [...(await tags('seen', kind)), ...(await BadgeStatus.unseen(kind))])
    WEmitter.eventBus.emit('refreshBadges')
  },
}
