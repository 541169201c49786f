import type { Guard } from '../../core/screen'

/** Only an order that was sent can be confirmed. */
export const OrderGuard: Guard = async () => {
  const { sentOrder } = await import('./order')
  return Boolean(sentOrder.value) || { name: 'WithdrawQuestionnaire' }
}
