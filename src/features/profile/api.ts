import { ensure, path, wHttp } from '../../core/http'
import { language } from '../../core/texts'
import { useUserStore } from '../../session/user'
import type { ChangeRequest } from '../change-requests'
import type { buildPersonalDataPayload } from '../personal-data'
import type { ClientDocument, ClientVerificationStatus } from './records'

/** Fails for an empty response, because it would look like nothing is verified. */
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
  verifyBank(statement: FormData) {
    // A guest has no session to refresh, and must see why the statement was rejected.
    const asGuest = { params: { locale: language() }, skipAuthRefresh: true }
    const settings = useUserStore().JWT ? undefined : asGuest
    return wHttp.post_auth('/api/v1/auth/verifications/bankaccount', statement, settings)
  },
}

export const clientApi = {
  deleteAccount: () => wHttp.delete_auth('/api/v1/auth/client'),
}

export const documentsApi = {
  getDocumentsByType: (type: string) => wHttp.get_auth<ClientDocument[]>(path`/api/v1/auth/client/documents/${type}`),
  /** Returns a PDF in base64. */
  downloadDoc: (hash: string) => wHttp.get_auth<string>(path`/api/v1/auth/client/documents/${hash}/base64`),
}

export const passwordApi = {
  changePassword: (body: { password: string; password_new: string }) =>
    wHttp.post_auth('/api/v1/auth/user/password', body),
}

export const personalDataApi = {
  /** Checks if an earlier change waits for approval. */
  async getPendingPersonalDataChanges() {
    const response = await wHttp.get_auth<{ pending: boolean }>('/api/v1/auth/settings/personal/pending')
    ensure(typeof response?.pending === 'boolean')
    return response
  },
  changePersonalData: (body: ReturnType<typeof buildPersonalDataPayload>) =>
    wHttp.post_auth<{ data: ChangeRequest }>('/api/v1/auth/settings/personal', body),
}
