import type { Router } from 'vue-router'
import { isPhone } from '../../core/device'
import { Exponea } from '../../core/engagement'
import { logFailure } from '../../core/log'
import { ExponeaTracking } from '../../core/tracking'
import { useUserStore } from '../../session/user'
import { loader } from '../../ui/loading/loader'
import { Notifications } from '../notifications'
import { menuApi } from './api'

/** A server that doesn't answer keeps nobody signed in. */
const patience = () => new Promise((resolve) => setTimeout(resolve, 5000))

/** Whatever fails on the way, the client is signed out and the phone holds nothing of theirs. */
export async function signOut(router: Router) {
  loader.startLoading()
  const farewells = [
    () => ExponeaTracking.track('app_unpaired', { reason: 'manual' }),
    async () => isPhone() && Exponea.anonymize(),
    () => Promise.race([menuApi.invalidateUserToken(), patience()]),
    Notifications.deleteAllNotifications,
  ]
  for (const farewell of farewells) await farewell().catch(logFailure)
  await useUserStore().logout()
  setTimeout(loader.clearLoading, 1000) // whichever screen is there by then
  await router.replace({ name: 'Content' })
}
