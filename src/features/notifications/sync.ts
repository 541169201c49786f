import { isPhone } from '../../core/device'
import { logFailure } from '../../core/log'
import { language } from '../../core/texts'
import { useUserStore } from '../../session/user'
import { newCategories } from './catalogue'
import { accepted, trackConsent, withAmount } from './consent'
import type { NotificationService, NotificationTopic, OfferedTopic } from './records'
import { inTurn, useNotificationsStore } from './store'
import { switchTopicsLang } from './topics'

/** Saves the client's choice on the server and confirms it. */
export async function saveTopics(notificationService: NotificationService, subscribedEvents: NotificationTopic[]) {
  const store = useNotificationsStore()
  await store.storeNotificationSettingsToBE(store.createNotificationPayload({ notificationService, subscribedEvents }))
  await store.confirmNotificationSettingsOnBE(notificationService)
}

const lacking = <T extends OfferedTopic>(offered: T[], held: NotificationTopic[]) =>
  offered.filter(({ id }) => !held.some((topic) => topic.id === id))

/** Subscribes to push topics that the client has not decided about yet. Returns them. */
async function addPushTopics(offered: OfferedTopic[]) {
  const store = useNotificationsStore()
  const added = lacking(offered, store.firebaseNotificationsSettings).map(accepted)
  if (added.length) await store.firebaseTopicsUpdated([...store.firebaseNotificationsSettings, ...added])
  return added
}

/** Call this when the device gets its first push token. The client may have signed in and chosen topics before. */
export async function subscribeFirstTopics() {
  await useNotificationsStore().ready()
  const added = await addPushTopics(newCategories.filter(({ isLoginRequired }) => !isLoginRequired))
  void switchTopicsLang(language())
  added.forEach(trackConsent)
}

/** Call this after the SMS code of a sign-in. */
export async function syncAfterSignIn() {
  if (!isPhone()) return
  const store = useNotificationsStore()
  const consents = async () => {
    if (await store.getNotificationSettingsFromBE('exponea')) return
    await saveTopics('exponea', await store.subscribeAllAvailibleExponeaNotificationSetting())
  }
  const pushTopics = async () => {
    if (await store.getNotificationSettingsFromBE('firebase')) return
    await saveTopics('firebase', store.firebaseNotificationsSettings)
  }
  await inTurn(() => Promise.all([consents().catch(logFailure), pushTopics().catch(logFailure)])).catch(logFailure)
  void switchTopicsLang(language())
}

/** Call this after an unlock. Adds topics that are new in the app. */
export async function syncAfterUnlock() {
  if (!isPhone()) return
  await inTurn(async () => {
    await syncPushTopics().catch(logFailure)
    void switchTopicsLang(language())
    await syncConsents().catch(logFailure)
  }).catch(logFailure)
}

async function syncPushTopics() {
  const store = useNotificationsStore()
  const isSaved = await store.getNotificationSettingsFromBE('firebase')
  const added = await addPushTopics(newCategories)
  if (isSaved && !added.length) return
  await saveTopics('firebase', store.firebaseNotificationsSettings)
  store.firebaseNotificationsSettings.forEach(trackConsent)
}

async function syncConsents() {
  const store = useNotificationsStore()
  // Load the server's list first, because the client may have changed it on another phone.
  const isSaved = await store.getNotificationSettingsFromBE('exponea')
  const held = store.exponeaNotificationsSettings
  const offered = await store.offeredConsents()
  if (useUserStore().impersonatedUserInfo) return // the insurance is the host's, so wait for the next unlock
  const added = lacking(offered, held).map(accepted)
  const completed = held.map(withAmount)
  const changed = [...completed.filter((topic) => !held.includes(topic)), ...added]
  if (isSaved && !changed.length) return
  changed.forEach(trackConsent)
  await saveTopics('exponea', [...completed, ...added])
  await store.retrieveExponeaNotificationsSettings()
}
