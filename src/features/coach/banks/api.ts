import { ensure, path } from '../../../core/http'
import { settings } from '../../../core/settings'
import { pfm } from '../server'
import type { BankProvider, PfmProduct, PfmProducts, Provider } from './records'

/** Returns the address of the bank's page where the client agrees to the link. This page replaces the app. */
async function bankPage(response: Promise<{ data?: { redirectUri?: string } }>) {
  const { data } = await response
  ensure(data?.redirectUri)
  return data.redirectUri
}

export const pfmProductsApi = {
  /** Sorted by balance, highest first. */
  async accounts(): Promise<PfmProducts> {
    const { response } = await pfm.get<{ response?: Partial<PfmProducts> }>('/api/v2/pfm/products')
    if (!response) return { accounts: [], amount: 0 } // the client has none
    ensure(response.accounts)
    return { amount: 0, ...response, accounts: [...response.accounts].sort((a, b) => b.balance - a.balance) }
  },
  putPfmAccount: ({ id, name, description, currency, balance }: PfmProduct) =>
    pfm.put(path`/api/v2/pfm/products/${id}`, { alias: name, description, currency, balance }),
  updateCashAccount: ({ id, name, description, currency, balance }: PfmProduct) =>
    pfm.put(path`/api/v1/cash/accounts/${id}`, {
      name,
      description,
      currency_code: currency,
      balance,
      is_computable: true,
    }),
  deletePfmAccount: (id: number) => pfm.delete(path`/api/v2/pfm/products/${id}`),
  deleteCashAccount: (id: number) => pfm.delete(path`/api/v1/cash/accounts/${id}`),
  /** If nothing had to change, the server rejects the request, with the key "already-set" in the body. */
  changeAccountComputability: (id: number, is_computable: boolean) =>
    pfm.put(path`/api/v2/analysis/computable-account/${id}`, { is_computable }),
}

export const bankLinkApi = {
  async providersSalt() {
    const countryCodes = ['SK', 'CZ', 'HR', 'PL']
    const response = await pfm.post<{ data: Provider[] }>('/api/v1/saltedge/providers', { countryCodes })
    ensure(Array.isArray(response.data))
    return response
  },
  /** `ownership`: 1 own, 2 shared, 3 company. */
  connectSalt: (bank: BankProvider, ownership: string) =>
    bankPage(pfm.post(path`/api/v1/saltedge/connect?accountOwnership=${ownership}`, bank)),
  reconnect: ({ id, financial_provider }: NonNullable<PfmProduct['connection_expiracy']>) =>
    bankPage(
      pfm.get(
        path`/api/v1/bank-connection/reconnect?returnTo=${settings.pfmReturnToUrl}&connection_id=${id}&financial_provider=${financial_provider}`,
      ),
    ),
}
