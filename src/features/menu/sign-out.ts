import type { Router } from 'vue-router'
import { isPhone } from '../../core/device'
import { Exponea } from '../../core/engagement'
import { logFailure } from '../../core/log'
import { ExponeaTracking } from '../../core/tracking'
import { inTime } from '../../core/wait'
import { useTwoFAStore } from '../../session/two-fa'
import { useUserStore } from '../../session/user'
import { loader } from '../../ui/loading/loader'
import { Notifications } from '../notifications'
import { menuApi } from './api'

/** Signs the client out and deletes their data on the phone. Errors on the way are only logged. */
export async function signOut(router: Router) {
  loader.startLoading()
  const user = useUserStore()
  user.isSigningOut = true
  const steps = [
    () => ExponeaTracking.track('app_unpaired', { reason: 'manual' }),
    async () => isPhone() && Exponea.anonymize(),
    () => inTime(useTwoFAStore().removeDevice(), 3000), // first, because it needs the session
    () => inTime(menuApi.invalidateUserToken(), 3000),
    Notifications.deleteAllNotifications,
  ]
  for (const step of steps) await step().catch(logFailure)
  await user.logout()
  setTimeout(loader.clearLoading, 1000) // waits for the next screen
  await router.replace({ name: 'Content' })
}
