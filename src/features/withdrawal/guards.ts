import type { Guard } from '../../core/screen'

/** The client answers the questions before the order. */
export const OrderAnswersGuard: Guard = async () => {
  const { orderAnswers } = await import('./order')
  return Boolean(orderAnswers.value) || { name: 'WithdrawQuestionnaire' }
}

/** Only an order that was sent can be confirmed. */
export const OrderGuard: Guard = async () => {
  const { sentOrder } = await import('./order')
  return Boolean(sentOrder.value) || { name: 'WithdrawQuestionnaire' }
}
