import { path, wHttp } from '../../core/http'
import type { Language } from '../../core/languages'
import type { Slot } from './windows'

export const menuApi = {
  /** Ends the session on the server. */
  invalidateUserToken: () => wHttp.post_auth('/api/v1/auth/invalidate', {}),
  changeUserLocale: (locale: Language) => wHttp.post_auth('/api/v1/auth/settings/preferences', { locale }),
}

interface CallRequest {
  personal_data_consent: 'on'
  phone: string
  name: string
  email: string
  topic_key: string
  call_date: string
  call_time: string
}
interface WithdrawalCallRequest extends CallRequest {
  amount: string
  account_number: string
  currency_code: string
}
/** Guests can also request a call. */
export const callRequestApi = {
  getAvailableDates: () => wHttp.get<string[]>('/api/v1/call-request/available-dates'),
  getAvailableTimes: (day: string) => wHttp.get<Slot[]>(path`/api/v1/call-request/available-times?date=${day}`),
  postCallRequest: (request: CallRequest) => wHttp.post<Booked>('/api/v1/call-request/create', request),
  postCallRequestWithdrawal: (request: WithdrawalCallRequest) =>
    wHttp.post<Booked>('/api/v1/call-request/create/withdrawal', request),
}
interface Booked {
  data?: { call_date: string; call_time: string }
}
