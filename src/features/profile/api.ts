import { wHttp } from '../../core/http'
import type { ClientVerificationStatus } from './records'

export const verificationApi = {
  getVerificationStatus: () => wHttp.get_auth<ClientVerificationStatus>('/api/v1/auth/client/verifications'),
}

export const clientApi = {
  deleteAccount: () => wHttp.delete_auth('/api/v1/auth/client'),
}
