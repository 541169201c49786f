import { shallowReactive } from 'vue'
import { BadgeStatus } from '../../core/badge-status'
import { WEmitter } from '../../core/bus'
import { logFailure } from '../../core/log'

/** The numbers of unseen items, or an empty text instead of 0. */
export const badges = shallowReactive({ notification: '' as number | '' })

let timer: ReturnType<typeof setTimeout>
/** Counts only once after several quick changes. */
function recount() {
  clearTimeout(timer)
  timer = setTimeout(
    () => BadgeStatus.get('Notification').then((count) => (badges.notification = count), logFailure),
    100,
  )
}
for (const event of ['refreshBadges', 'hideNewTag'] as const) WEmitter.eventBus.on(event, recount)
recount()
