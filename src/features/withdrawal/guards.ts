import type { Guard } from '../../core/screen'

/** What is confirmed stands in the address. */
export const OrderGuard: Guard = async ({ query }) => {
  const account = JSON.parse(String(query.selectedAccount ?? 'null'))
  const { useAccountsStore } = await import('../accounts')
  return (account && (await useAccountsStore().holds(account.number))) || { name: 'WithdrawQuestionnaire' }
}
