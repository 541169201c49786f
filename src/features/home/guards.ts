import type { Guard } from '../../core/screen'
import { preferences } from '../../core/device'
import { logFailure } from '../../core/log'

/** Links know no account number: the movements of the first account open, as the device remembers it. */
export const AccountTransactionsRedirect: Guard = async () => {
  try {
    const { accounts } = JSON.parse((await preferences.get('accountsDashboardCache')) || '{}')
    if (accounts?.[0]) return { name: 'Transactions', params: { number: accounts[0].number } }
  } catch (failure) {
    logFailure(failure)
  }
  return { name: 'AccountsDashboard' }
}
