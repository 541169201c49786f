import { path, wHttp } from '../../core/http'
import type { Declarant, DepositBankInfo } from './records'

interface Data<T> {
  data: T
}

const payment = (amount: string, isCZK: boolean) =>
  `?amount=${encodeURIComponent(amount)}${isCZK ? '&currencyCode=CZK' : ''}`

export const quickDepositApi = {
  fetchBankConnectionInfoByAccInfo: (accountNumber: string) =>
    wHttp.get_auth<Data<DepositBankInfo>>(path`/api/v1/auth/accounts/${accountNumber}/payment-info`),
  fetchBankConnectionInfo: (currency: string) =>
    wHttp.get_auth<DepositBankInfo>(path`/api/v1/currencies/${currency}/account`),
  getPersonalData: () => wHttp.get_auth<Data<Declarant>>('/api/v1/auth/settings/personal'),
  /** `ownership`: always the Slovak answer. */
  setConsents: (connection: number, ownership: string) =>
    wHttp.put_auth(path`/api/v1/auth/connections/${connection}/set-consent`, {
      guest_deposit_consent: 1,
      guest_financial_resources_ownership: ownership,
    }),
}

export const qrCodeApi = {
  /** A picture as a data address. */
  getQrCode: (accountNumber: string, amount: string, isCZK: boolean) =>
    wHttp.get_auth<string>(path`/api/v1/auth/accounts/${accountNumber}/qr-code` + payment(amount, isCZK)),
  sendQrCodeToMail: (accountNumber: string, amount: string, isCZK: boolean) =>
    wHttp.post_auth(path`/api/v1/auth/accounts/${accountNumber}/qr-code/send` + payment(amount, isCZK)),
}
