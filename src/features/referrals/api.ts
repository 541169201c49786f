import { ensure, path, wHttp } from '../../core/http'
import type { Language } from '../../core/languages'

export interface AvailableSale {
  id: number
  /** Can be a key of the catalog. */
  title: string
  /** In euros, for all accounts. */
  value: number
  from?: string | null
  /** "DD.MM.YYYY" */
  to?: string | null
}
/** The discounts and fees of one account. */
export interface AccountDiscounts {
  available_sales?: AvailableSale[]
  payment_processing_fee?: number
  portfolio_management_fee?: number
  /** The amount that is managed without fees. Can be text. */
  sale_amount?: number | string
  total_money_saved?: number
  /** The client's invitation code. With this code, the friend gets the discounts of both. */
  hex_ledra_user_id?: string
}

export const discountsApi = {
  /** `host`: the id of the host whose discounts are needed. Absent for the client's own. */
  getTotalDiscountsAmount: async (host?: number) => {
    const total = await wHttp.get_auth<{ total_sale_amount?: number }>(
      host ? path`/api/v1/auth/discounts/total/client/${host}` : '/api/v1/auth/discounts/total',
    )
    ensure(total)
    return total
  },
  getDiscounts: async (accountNumber: string) => {
    const discounts = await wHttp.get_auth<AccountDiscounts>(path`/api/v1/auth/discounts/${accountNumber}`)
    ensure(discounts && Object.keys(discounts).length)
    return discounts
  },
}

export const invitationsApi = {
  getInvitationTexts: async () => {
    const texts = await wHttp.get<Partial<Record<Language, string>>>('/api/v1/invitations/texts')
    ensure(texts && Object.keys(texts).length)
    return texts
  },
}

export const giftCardsApi = {
  redeemGiftCard: (payload: { code: string; apply_to_account_id: number }) =>
    wHttp.post_auth('/api/v1/auth/gift-cards/apply', payload),
}
