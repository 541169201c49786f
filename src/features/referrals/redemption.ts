import { isUnanswered } from '../../core/http'
import { discountsApi, giftCardsApi } from './api'

interface Attempt {
  code: string
  account: string
  /** The ids of the discounts before the attempt. Undefined if they could not be loaded. */
  before?: number[]
}
const salesOf = (account: string) =>
  discountsApi.getDiscounts(account).then(
    ({ available_sales = [] }) => available_sales.map(({ id }) => id),
    () => undefined,
  )

/**
 * Redeems a gift card. If the response is lost, the code may already be used, and a retry (also one by the phone) is
 * rejected. In this case, a new discount on the account shows that the first attempt succeeded.
 */
export function useRedemption() {
  let unanswered: Attempt | undefined

  return async (code: string, { id, number }: { id: number; number: string }) => {
    const attempt = unanswered?.code === code ? unanswered : { code, account: number, before: await salesOf(number) }
    try {
      await giftCardsApi.redeemGiftCard({ code, apply_to_account_id: id })
    } catch (failure) {
      const { account, before } = attempt
      if (!before || !(await salesOf(account))?.some((sale) => !before.includes(sale))) {
        if (isUnanswered(failure)) unanswered = attempt
        throw failure
      }
    }
    unanswered = undefined
  }
}
