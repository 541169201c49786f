import { ensure, getData, path, wHttp } from '../../core/http'
import type { ChangeRequest } from '../change-requests'
import type { buildPersonalDataPayload, PersonalData } from '../personal-data'
import type { ClientDocument, ClientVerificationStatus } from './records'

export const verificationApi = {
  getVerificationStatus: () => wHttp.get_auth<ClientVerificationStatus>('/api/v1/auth/client/verifications'),
}

export const clientApi = {
  deleteAccount: () => wHttp.delete_auth('/api/v1/auth/client'),
}

export const documentsApi = {
  getDocumentsByType: (type: string) => wHttp.get_auth<ClientDocument[]>(path`/api/v1/auth/client/documents/${type}`),
  /** The PDF as base64. */
  downloadDoc: (hash: string) => wHttp.get_auth<string>(path`/api/v1/auth/client/documents/${hash}/base64`),
}

export const passwordApi = {
  changePassword: (body: { password: string; password_new: string }) =>
    wHttp.post_auth('/api/v1/auth/user/password', body),
}

export const personalDataApi = {
  getPersonalData: () => getData<PersonalData>('/api/v1/auth/settings/personal'),
  /** Whether an earlier change waits for approval. */
  async getPendingPersonalDataChanges() {
    const reply = await wHttp.get_auth<{ pending: boolean }>('/api/v1/auth/settings/personal/pending')
    ensure(typeof reply?.pending === 'boolean')
    return reply
  },
  changePersonalData: (body: ReturnType<typeof buildPersonalDataPayload>) =>
    wHttp.post_auth<{ data: ChangeRequest }>('/api/v1/auth/settings/personal', body),
}
