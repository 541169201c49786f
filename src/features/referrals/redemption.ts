import { isUnanswered } from '../../core/http'
import { sendChange, watchForNew } from '../../core/send-change'
import { discountsApi, giftCardsApi } from './api'

const salesOf = async (account: string) =>
  ((await discountsApi.getDiscounts(account)).available_sales ?? []).map(({ id }) => id)

/**
 * Redeems a gift card. If the response is lost, the code may already be used, and a retry is rejected. In this case, a new
 * discount on the account shows that the first attempt succeeded.
 */
export function useRedemption() {
  let unanswered: { code: string; isDone: () => Promise<boolean> } | undefined

  return async (code: string, { id, number }: { id: number; number: string }) => {
    const attempt = unanswered?.code === code ? unanswered : { code, isDone: await watchForNew(() => salesOf(number)) }
    try {
      await sendChange(() => giftCardsApi.redeemGiftCard({ code, apply_to_account_id: id }), attempt.isDone)
    } catch (failure) {
      if (isUnanswered(failure)) unanswered = attempt
      throw failure
    }
    unanswered = undefined
  }
}
