import { wHttp } from '../../core/http'
import type { ClientBankAccount, WithdrawalRequest, WithdrawalRequestAnswer, WithdrawalVerification } from './records'

const withdrawal = '/api/v1/auth/withdrawal'

export const withdrawalApi = {
  getBankAccounts: () => wHttp.get_auth<ClientBankAccount[]>('/api/v1/auth/client/bank-accounts'),
  getIdentityStatus: () => wHttp.get_auth<{ has_withdrawal_allowed?: boolean }>('/api/v1/auth/identity'),
  requestWithdrawal: (request: WithdrawalRequest) =>
    wHttp.post_auth<WithdrawalRequestAnswer | undefined>(withdrawal, request),
}

/** Confirms the open order. The client can have only one. */
export const withdrawConfirmApi = {
  verifyWithdrawal: (verification: WithdrawalVerification) => wHttp.post_auth(`${withdrawal}/verify`, verification),
  resendVerificationSMS: () => wHttp.post_auth(`${withdrawal}/verification/send/sms`, {}),
}

/** The order as a document for a notary. */
export const notarialVerificationApi = {
  /** A PDF in base64. */
  notarialVerificationDownload: () => wHttp.get_auth<string>(`${withdrawal}/notarial-verification/base64`),
  notarialVerificationSend: () => wHttp.post_auth(`${withdrawal}/notarial-verification/send`, {}),
}
