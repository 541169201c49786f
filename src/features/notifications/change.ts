import { nextTick } from 'vue'
import { logFailure } from '../../core/log'
import { language } from '../../core/texts'
import { useUserStore } from '../../session/user'
import { trackConsent } from './consent'
import type { NotificationService, NotificationTopic } from './records'
import { inTurn, useNotificationsStore } from './store'
import { saveTopics } from './sync'
import { subscribeTopic, switchTopicsLang, unsubscribeTopic } from './topics'

/** Changes a topic. If one step fails, everything is reset on the phone and on the server. */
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
    await nextTick() // draw the change first, otherwise the checkbox can't be reset
    if (service === 'firebase') await (changed.is_subscribed ? subscribeTopic(held) : unsubscribeTopic(held))
    isSaving = useUserStore().isAuthed
    if (isSaving) await saveTopics(service, topics)
  } catch (failure) {
    Object.assign(held, before)
    if (service === 'firebase') {
      store.topicAdded(before)
      void switchTopicsLang(language())
    }
    if (isSaving) await saveTopics(service, topics).catch(logFailure) // the server may have saved it
    throw failure
  }
  void trackConsent(held)
}
