import { shallowReactive } from 'vue'
import { BadgeStatus } from '../../core/badge-status'
import { WEmitter } from '../../core/bus'
import { logFailure } from '../../core/log'

/** The counts of unseen things, nothing instead of 0. */
export const badges = shallowReactive({ notification: '' as number | '' })

let timer: ReturnType<typeof setTimeout>
/** Many changes at once are counted once. */
function recount() {
  clearTimeout(timer)
  timer = setTimeout(
    () => BadgeStatus.get('Notification').then((count) => (badges.notification = count), logFailure),
    100,
  )
}
for (const event of ['refreshBadges', 'hideNewTag'] as const) WEmitter.eventBus.on(event, recount)
recount()
