import { isUnanswered } from '../../core/http'
import { discountsApi, giftCardsApi } from './api'

interface Attempt {
  code: string
  account: string
  /** The discounts that the account had before; none when nobody knows. */
  before?: number[]
}
const salesOf = (account: string) =>
  discountsApi.getDiscounts(account).then(
    ({ available_sales = [] }) => available_sales.map(({ id }) => id),
    () => undefined,
  )

/**
 * A lost answer may have been a yes, and then the same code is refused as used, even to the phone that sends it again by
 * itself. A new discount on the account tells it.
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
