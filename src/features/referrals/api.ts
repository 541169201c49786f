import { ensure, path, wHttp } from '../../core/http'

export const discountsApi = {
  /** `host`: whose discounts, if not the client's own. */
  getTotalDiscountsAmount: async (host?: number) => {
    const total = await wHttp.get_auth<{ total_sale_amount: number }>(
      host ? path`/api/v1/auth/discounts/total/client/${host}` : '/api/v1/auth/discounts/total',
    )
    ensure(total?.total_sale_amount !== undefined)
    return total
  },
}
