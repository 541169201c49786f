import { useRouter } from 'vue-router'
import type { Guard } from '../../core/screen'
import { opensOnce } from '../../core/way-back'

/** The client answers the questions before the order. */
export const OrderAnswersGuard: Guard = async () => {
  const { orderAnswers } = await import('./order')
  return Boolean(orderAnswers.value) || { name: 'WithdrawQuestionnaire' }
}

/** Only an order that was sent can be confirmed. */
export const OrderGuard: Guard = async (to) => {
  const mayOpen = opensOnce(useRouter(), to)
  const { sentOrder } = await import('./order')
  return mayOpen(sentOrder.value) || { name: 'WithdrawQuestionnaire' }
}
