import { WEmitter } from '../core/bus'
import { preferences, secureStore } from '../core/device'
import { endCalls } from '../core/http'
import { voidOlderCalls } from '../core/latest'
import { logFailure } from '../core/log'
import { queryClient } from '../core/query'
import { hook } from './hooks'

/** Every store that holds a client's data says here what it forgets. */
export const onSignOut = hook()

const clientPreferences = [
  ...['OnboardingProcess', 'OnboardingInProgress', 'accountsDashboardCache', 'exponeaNotificationsSettings'],
  ...['searchedDateRange', 'searchedAccounts', 'transactionSearchedDateRange', 'transactionSearchedAccounts'],
  ...['searchedFADateRange', 'searchedFAAccounts', 'CACHE_TRANSACTIONS'],
]
const clientStorage = ['originalTransaction', 'transactionDetails', 'newTransactionDetails', 'scrollPosition']

/** Leaves nothing of the client in memory at once, and nothing on the device when it resolves. */
export async function forgetClient() {
  endCalls()
  voidOlderCalls()
  const stores = onSignOut.run()
  queryClient.clear()
  clientStorage.forEach((key) => localStorage.removeItem(key))
  WEmitter.eventBus.emit('handleLogout')
  const caches = preferences.keys().then((keys) => keys.filter((key) => key.startsWith('cache_account_')))
  const removals = [
    stores,
    secureStore.remove('userPin'),
    secureStore.remove('JWT'),
    preferences.set('biometricAuthAllowed', 'false'),
    ...clientPreferences.map(preferences.remove),
    caches.then((keys) => Promise.all(keys.map(preferences.remove))),
  ]
  await Promise.all(removals.map((removal) => removal.catch(logFailure)))
}
