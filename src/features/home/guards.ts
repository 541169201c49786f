import type { Guard } from '../../core/screen'
import { preferences } from '../../core/device'
import type { InvestmentDashboard } from '../accounts'

/** Links don't contain an account number. Opens the movements of the first account that is stored on the device. */
export const AccountTransactionsRedirect: Guard = async () => {
  const known = (await preferences.get('accountsDashboardCache')) as InvestmentDashboard | null
  const first = known?.accounts?.[0]
  return first ? { name: 'Transactions', params: { number: first.number } } : { name: 'AccountsDashboard' }
}
