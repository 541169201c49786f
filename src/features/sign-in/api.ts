import { path, wHttp } from '../../core/http'

/** What a client has begun on the web and decides here. */
export const verificationsApi = {
  confirmVerification: (hash: string) =>
    wHttp.put_auth<{ success: boolean }>(path`/api/v1/auth/verifications/${hash}/confirm`),
  cancelVerification: (hash: string) =>
    wHttp.put_auth<{ success: boolean }>(path`/api/v1/auth/verifications/${hash}/cancel`),
}
