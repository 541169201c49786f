import { WEmitter } from '../core/bus'
import { deleteClientValues, preferences, secureStore } from '../core/device'
import { cancelRequests } from '../core/http'
import { ignoreRunningRequests } from '../core/latest'
import { logFailure } from '../core/log'
import { queryClient } from '../core/query'
import { forgetWaiting } from '../core/visible'
import { hook } from './hooks'

/** Every store that holds a client's data says here what it forgets. */
export const onSignOut = hook()

/** Leaves nothing of the client in memory at once, and nothing on the device when it resolves. */
export async function forgetClient() {
  cancelRequests()
  ignoreRunningRequests()
  forgetWaiting()
  const stores = onSignOut.run()
  queryClient.clear()
  WEmitter.eventBus.emit('handleLogout')
  const removals = [
    stores,
    secureStore.remove('userPin'),
    secureStore.remove('JWT'),
    preferences.set('biometricAuthAllowed', false),
    deleteClientValues(),
  ]
  await Promise.all(removals.map((removal) => removal.catch(logFailure)))
}
