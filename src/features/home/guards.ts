import type { Guard } from '../../core/screen'
import { preferences } from '../../core/device'
import type { InvestmentDashboard } from '../accounts'

/** Links know no account number: the movements of the first account open, as the device remembers it. */
export const AccountTransactionsRedirect: Guard = async () => {
  const known = (await preferences.get('accountsDashboardCache')) as InvestmentDashboard | null
  const first = known?.accounts?.[0]
  return first ? { name: 'Transactions', params: { number: first.number } } : { name: 'AccountsDashboard' }
}
