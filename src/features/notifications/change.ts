import { nextTick } from 'vue'
import { logFailure } from '../../core/log'
import { language } from '../../core/texts'
import { useUserStore } from '../../session/user'
import { trackConsent } from './consent'
import type { NotificationService, NotificationTopic } from './records'
import { inTurn, useNotificationsStore } from './store'
import { saveTopics } from './sync'
import { subscribeTopic, switchTopicsLang, unsubscribeTopic } from './topics'

/** Changes what the client wants to hear of. When one step fails, all is as it was, on the phone and on the server. */
export const changeTopic = (service: NotificationService, changed: NotificationTopic) =>
  inTurn(() => change(service, changed))

async function change(service: NotificationService, changed: NotificationTopic) {
  const store = useNotificationsStore()
  const topics = store[`${service}NotificationsSettings`]
  const held = topics.find(({ id }) => id === changed.id)!
  const before = { ...held }
  let isSaving = false
  Object.assign(held, changed)
  try {
    await nextTick() // seen first, or the box would not go back
    if (service === 'firebase') await (changed.is_subscribed ? subscribeTopic(held) : unsubscribeTopic(held))
    isSaving = useUserStore().isAuthed
    if (isSaving) await saveTopics(service, topics)
  } catch (failure) {
    Object.assign(held, before)
    if (service === 'firebase') {
      store.topicAdded(before)
      void switchTopicsLang(language())
    }
    if (isSaving) await saveTopics(service, topics).catch(logFailure) // a lost answer may have been a yes
    throw failure
  }
  void trackConsent(held)
}
