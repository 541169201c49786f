import { ensure, getData, wHttp } from '../../core/http'
import type { ClientVerificationStatus, VerifiedData } from './records'

/** An empty answer must not read as "nothing is verified". */
async function getFlags<T extends object>(url: string, flag: keyof T) {
  const flags = await wHttp.get_auth<T>(url)
  ensure(flags?.[flag] !== undefined)
  return flags
}

export const verificationApi = {
  getVerificationStatus: () =>
    getFlags<ClientVerificationStatus>('/api/v1/auth/client/verifications', 'has_email_verified'),
  getIdentityStatus: () =>
    getFlags<{ has_identity_verified_by_agent: boolean }>('/api/v1/auth/identity', 'has_identity_verified_by_agent'),
  getPersonalData: () => getData<VerifiedData>('/api/v1/auth/settings/personal'),
  verifyBank: (statement: FormData) => wHttp.post_auth('/api/v1/auth/verifications/bankaccount', statement),
}

export const clientApi = {
  deleteAccount: () => wHttp.delete_auth('/api/v1/auth/client'),
}
