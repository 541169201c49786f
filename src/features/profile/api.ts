import { path, wHttp } from '../../core/http'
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
