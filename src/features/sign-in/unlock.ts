import { preferences } from '../../core/device'
import { logFailure } from '../../core/log'
import { queryClient } from '../../core/query'
import { ExponeaTracking } from '../../core/tracking'
import { useTwoFAStore } from '../../session/two-fa'
import { clientQuery, useUserStore } from '../../session/user'
import { syncAfterUnlock, useNotificationsStore } from '../notifications'

const A_WHILE = 15 * 60_000

/** Notes a sign-in or an unlock; one that comes after a while counts as a visit. */
async function noteVisit() {
  const last = await preferences.get('lastAuthed')
  await preferences.set('lastAuthed', Date.now())
  if (last && Date.now() - last >= A_WHILE) await ExponeaTracking.track('app_login')
}

/** What follows an unlock while the next screen is already there. The next unlock makes up for what fails. */
export async function followUnlock() {
  const user = useUserStore()
  const notifications = useNotificationsStore()
  notifications.isNotificationsSyncing = true
  try {
    const isKnown = await queryClient.fetchQuery(clientQuery).catch(() => undefined)
    void useTwoFAStore().addDevice().catch(logFailure) // there may be no push token, or it may come late
    await noteVisit()
    if (isKnown) await user.changeAppLocaleToWebLocale({ webLocale: user.clientInfo.locale })
    await syncAfterUnlock()
  } catch (failure) {
    logFailure(failure)
  }
  notifications.isNotificationsSyncing = false
}
