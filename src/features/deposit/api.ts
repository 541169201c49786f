import { path, wHttp } from '../../core/http'
import { type DepositBankInfo, paymentQuery } from '../bank-details'
import type { Declarant } from './records'

interface Data<T> {
  data: T
}

export const quickDepositApi = {
  fetchBankConnectionInfo: (currency: string) =>
    wHttp.get_auth<DepositBankInfo>(path`/api/v1/currencies/${currency}/account`),
  getPersonalData: () => wHttp.get_auth<Data<Declarant>>('/api/v1/auth/settings/personal'),
  /** `ownership`: the answer in Slovak, in all languages. */
  setConsents: (connection: number, ownership: string) =>
    wHttp.put_auth(path`/api/v1/auth/connections/${connection}/set-consent`, {
      guest_deposit_consent: 1,
      guest_financial_resources_ownership: ownership,
    }),
}

export const qrCodeApi = {
  sendQrCodeToMail: (accountNumber: string, amount: string, currency?: string) =>
    wHttp.post_auth(path`/api/v1/auth/accounts/${accountNumber}/qr-code/send` + paymentQuery(amount, currency)),
}
