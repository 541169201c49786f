import type { Guard } from '../../core/screen'

/** What is confirmed stands in the address. */
export const OrderGuard: Guard = ({ query }) => Boolean(query.selectedAccount) || { name: 'WithdrawQuestionnaire' }
