import { path, wHttp } from '../../core/http'

/** Accepts or rejects a request that was started on the web. */
export const verificationsApi = {
  confirmVerification: (hash: string) =>
    wHttp.put_auth<{ success: boolean }>(path`/api/v1/auth/verifications/${hash}/confirm`),
  cancelVerification: (hash: string) =>
    wHttp.put_auth<{ success: boolean }>(path`/api/v1/auth/verifications/${hash}/cancel`),
}
