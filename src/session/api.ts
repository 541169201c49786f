import { getData, path, type RequestSettings, wHttp } from '../core/http'
import { language } from '../core/texts'
import type { ClientInfo, LoginResponse, PendingVerification, PersonalData } from './records'

/** The settings of a request that uses another token than that of the session. */
export const withToken = (token: string): RequestSettings => ({
  headers: { Authorization: `Bearer ${token}` },
  params: { locale: language() },
})

export const userApi = {
  getPersonalData: () => getData<PersonalData>('/api/v1/auth/settings/personal'),
  fetchClientInfo: (settings?: RequestSettings) =>
    wHttp.get_auth<{ data: ClientInfo }>('/api/v1/auth/client', settings),
  login: (body: { login: string; password: string }) =>
    wHttp.post<LoginResponse>('/api/v1/auth/login', body, { params: { locale: language() }, skipAuthRefresh: true }),
  requestVerification: (settings: RequestSettings) => wHttp.post_auth('/api/v1/auth/2fa/send', undefined, settings),
  verifyCode: (body: { code: string }, settings: RequestSettings) =>
    wHttp.post_auth('/api/v1/auth/2fa/verify', body, settings),
}

export const devicesApi = {
  registerDevice: (device: object) => wHttp.post_auth('/api/v1/auth/devices/register', device),
  removeDevice: (pushToken: string, settings?: RequestSettings) =>
    wHttp.delete_auth(path`/api/v1/auth/devices/${pushToken}`, settings),
  request2faWeb: () =>
    wHttp
      .get_auth<{ data: PendingVerification[] }>('/api/v1/auth/verifications/pending')
      .then((response) => response.data),
}
