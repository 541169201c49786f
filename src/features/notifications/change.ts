import { nextTick } from 'vue'
import { logFailure } from '../../core/log'
import { useUserStore } from '../../session/user'
import { trackConsent } from './consent'
import type { NotificationService, NotificationTopic } from './records'
import { inTurn, useNotificationsStore } from './store'
import { saveTopics } from './sync'
import { leaveTopic, subscribeTopic, unsubscribeTopic } from './topics'

/** Changes what the client wants to hear of. When one step fails, all is as it was, on the phone and on the server. */
export const changeTopic = (service: NotificationService, changed: NotificationTopic) =>
  inTurn(() => change(service, changed))

async function change(service: NotificationService, changed: NotificationTopic) {
  const store = useNotificationsStore()
  const topics = store[`${service}NotificationsSettings`]
  const held = topics.find(({ id }) => id === changed.id)!
  const before = { ...held }
  const undo: (() => Promise<unknown>)[] = []
  Object.assign(held, changed)
  try {
    await nextTick() // seen first, or the box would not go back
    if (service === 'firebase') {
      if (!(await (changed.is_subscribed ? subscribeTopic(held) : unsubscribeTopic(held))))
        throw new Error('The push service did not take the change.')
      undo.push(() => (before.is_subscribed ? subscribeTopic(before) : leaveTopic(before)))
    }
    if (useUserStore().isAuthed) {
      undo.push(() => saveTopics(service, topics)) // a lost answer may have been a yes
      await saveTopics(service, topics)
    }
  } catch (failure) {
    Object.assign(held, before)
    for (const step of undo) await step().catch(logFailure)
    if (service === 'firebase') store.topicAdded(before)
    throw failure
  }
  void trackConsent(held)
}
