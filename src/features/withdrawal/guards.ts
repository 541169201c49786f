import type { Guard } from '../../core/screen'
import { useAccountsStore } from '../accounts'

/** What is confirmed stands in the address. */
export const OrderGuard: Guard = async ({ query }) => {
  const account = JSON.parse(String(query.selectedAccount ?? 'null'))
  return (account && (await useAccountsStore().holds(account.number))) || { name: 'WithdrawQuestionnaire' }
}
