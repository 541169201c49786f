import { path } from '../../../core/http'
import { settings } from '../../../core/settings'
import { pfm } from '../service'
import type { BankProvider, PfmProduct, PfmProducts, Provider } from './records'

/** The bank's own pages, where the client agrees to a link. */
interface BankPage {
  data: { redirectUri: string }
}

export const pfmProductsApi = {
  accounts: () => pfm.get<{ response?: Partial<PfmProducts> }>('/api/v2/pfm/products'),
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
  /** A refusal whose body has the key "already-set" means that nothing had to change. */
  changeAccountComputability: (id: number, is_computable: boolean) =>
    pfm.put(path`/api/v2/analysis/computable-account/${id}`, { is_computable }),
}

export const bankLinkApi = {
  providersSalt: () =>
    pfm.post<{ data?: Provider[] }>('/api/v1/saltedge/providers', { countryCodes: ['SK', 'CZ', 'HR', 'PL'] }),
  /** `ownership`: 1 own, 2 shared, 3 of a company. */
  connectSalt: (bank: BankProvider, ownership: string) =>
    pfm.post<BankPage>(path`/api/v1/saltedge/connect?accountOwnership=${ownership}`, bank),
  reconnect: ({ id, financial_provider }: NonNullable<PfmProduct['connection_expiracy']>) =>
    pfm.get<BankPage>(
      path`/api/v1/bank-connection/reconnect?returnTo=${settings.pfmReturnToUrl}&connection_id=${id}&financial_provider=${financial_provider}`,
    ),
}
