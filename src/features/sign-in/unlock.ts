import { preferences } from '../../core/device'
import { logFailure } from '../../core/log'
import { queryClient } from '../../core/query'
import { ExponeaTracking } from '../../core/tracking'
import { useTwoFAStore } from '../../session/two-fa'
import { clientQuery, useUserStore } from '../../session/user'
import { syncAfterUnlock, useNotificationsStore } from '../notifications'

const A_WHILE = 15 * 60_000

/** Stores the time of a sign-in or unlock. If the last one was long ago, reports a new visit. */
async function noteVisit() {
  const last = await preferences.get('lastAuthed')
  await preferences.set('lastAuthed', Date.now())
  if (last && Date.now() - last >= A_WHILE) await ExponeaTracking.track('app_login')
}

/** Loads data after an unlock. The next screen is already visible. After an error, the next unlock tries again. */
export async function loadAfterUnlock() {
  const user = useUserStore()
  const notifications = useNotificationsStore()
  notifications.isNotificationsSyncing = true
  try {
    const isKnown = await queryClient.fetchQuery(clientQuery).catch(() => undefined)
    void useTwoFAStore().addDevice().catch(logFailure) // don't wait: the push token may be late or missing
    await noteVisit()
    if (isKnown) await user.changeAppLocaleToWebLocale({ webLocale: user.clientInfo.locale })
    await syncAfterUnlock()
  } catch (failure) {
    logFailure(failure)
  }
  notifications.isNotificationsSyncing = false
}
