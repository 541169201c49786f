import { getData, path, wHttp } from '../../core/http'

/** Where a deposit is sent. */
export interface DepositBankInfo {
  /** In groups of four, as people read it. */
  iban: string
  swift: string
  bank_name: string
  /** The bank again, when `bank_name` is empty. */
  name: string
  /** Empty: the number of the account. */
  variable_symbol: string
  /** The domestic number of the same bank account. */
  account_number?: string
}

export const paymentQuery = (amount: string, isCZK: boolean) =>
  `?amount=${encodeURIComponent(amount)}${isCZK ? '&currencyCode=CZK' : ''}`

export const accountPaymentApi = {
  fetchBankConnectionInfoByAccInfo: (accountNumber: string) =>
    getData<DepositBankInfo>(path`/api/v1/auth/accounts/${accountNumber}/payment-info`),
  /** A picture as a data address. */
  getQrCode: (accountNumber: string, amount: string, isCZK: boolean) =>
    wHttp.get_auth<string>(path`/api/v1/auth/accounts/${accountNumber}/qr-code` + paymentQuery(amount, isCZK)),
}
