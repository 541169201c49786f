import { CanceledError, isAxiosError } from 'axios'
import type { Router } from 'vue-router'
import { isPhone } from '../core/device'
import { Exponea } from '../core/engagement'
import { wHttp } from '../core/http'
import { logFailure, wLogger } from '../core/log'
import { settings } from '../core/settings'
import { ExponeaTracking } from '../core/tracking'
import { forgetWayBack } from '../core/way-back'
import { useUserStore } from '../session/user'

/** Whether a failed refresh ends the session: not when the server was never reached, or the client has signed out. */
const evaluateErrorMessage = (failure: unknown) => !(isAxiosError(failure) && !failure.response?.status)

/** Gets a new session token for the held one. Resolves with the new value of the header "Authorization". */
export async function fnRefreshToken(router: Router) {
  const user = useUserStore()
  const token = user.JWT
  void wLogger.info('token refresh - START')
  try {
    if (!token) throw new CanceledError('No token') // asked by a screen that a sign-out leaves behind
    void wLogger.info('token refresh - has token')
    const reply = await wHttp.post<{ response: { token: string } }>('/api/v1/auth/refresh', undefined, {
      baseURL: settings.API_HOST,
      headers: { Authorization: `Bearer ${token}` },
      skipAuthRefresh: true,
    })
    void wLogger.info('token refresh - SUCCESSFULL call to /auth/refresh')
    const fresh = reply.response.token
    if (!fresh) throw new Error('The answer holds no token.')
    void user.retrievedJWT(fresh)
    void wLogger.info('token refresh - SUCCESSFULL user/retrievedJWT store commit')
    return `Bearer ${fresh}`
  } catch (failure) {
    void wLogger.error('token refresh - FAILED call to /auth/refresh')
    if (evaluateErrorMessage(failure)) await signOutAutomatically(router)
    throw failure
  } finally {
    void wLogger.info('token refresh - http - finally')
  }
}

/** Whatever fails on the way, the client ends on the content screen. */
async function signOutAutomatically(router: Router) {
  const steps = [
    () => useUserStore().logout(),
    () => ExponeaTracking.track('app_unpaired', { reason: 'automatic' }),
    () => isPhone() && Exponea.anonymize(),
    async () => (await import('../features/notifications')).Notifications.deleteAllNotifications(),
    () => wLogger.error('final logout'),
    () => router.replace({ name: 'Content' }),
    () => forgetWayBack(router), // a tap in the meantime has led to the sign-in
  ]
  for (const step of steps) {
    try {
      await step()
    } catch (failure) {
      logFailure(failure)
    }
  }
}
