import axios, { type AxiosError, type AxiosRequestConfig, type AxiosResponse, isAxiosError } from 'axios'
import { settings } from './settings'
import { language, t } from './texts'

declare module 'axios' {
  interface AxiosRequestConfig {
    /** An answer with status 401 starts no refresh of the session token. */
    skipAuthRefresh?: boolean
  }
}

export type RequestSettings = AxiosRequestConfig
export type HttpReply<T = any> = AxiosResponse<T>
export type HttpFailure = AxiosError<any>

/** The one client of both back ends. Screens and stores use `wHttp`. An answer that is no JSON is a failure. */
export const http = axios.create({
  baseURL: settings.apiBaseUrl,
  timeout: 60_000,
  responseType: 'json',
  transitional: { silentJSONParsing: false },
})

/** Calls of the personal-finance service pass this as their last argument. */
export const pfmBaseUrl = settings.pfmBaseUrl

let token = () => ''
/** The session tells here which token its calls carry. */
export const useToken = (source: () => string) => void (token = source)

/** Token and language, unless the caller brings settings of its own: those are sent as they are. */
const auth = (own?: RequestSettings, baseURL?: string): RequestSettings =>
  own ?? {
    headers: token() ? { Authorization: `Bearer ${token()}` } : undefined,
    params: { locale: language() },
    ...(baseURL && { baseURL }),
  }

type Own = RequestSettings
type Reply<T> = Promise<HttpReply<T>>
const body = <T>(reply: Reply<T>) => reply.then((r) => r.data)
const data = <T>(reply: Reply<{ data: T }>): Promise<T> =>
  reply.then(
    (r) => r.data.data,
    (failure: HttpFailure) => Promise.reject(failure.response),
  )

/**
 * What the caller gets: the reply's body; with `_data` in the name the body's `data` or the whole reply, as the table
 * of methods has grown. Not the name decides whether the token travels, but the use of `auth` here.
 */
export const wHttp = {
  get: <T = any>(url: string, own?: Own, base?: string) => body<T>(http.get(url, auth(own, base))),
  get_auth: <T = any>(url: string, own?: Own, base?: string) => body<T>(http.get(url, auth(own, base))),
  get_data: <T = any>(url: string, own?: Own, base?: string) => data<T>(http.get(url, auth(own, base))),
  get_auth_data: <T = any>(url: string, own?: Own, base?: string): Reply<T> => http.get(url, auth(own, base)),
  get_auth_data_data: <T = any>(url: string, own?: Own, base?: string) => body<T>(http.get(url, auth(own, base))),

  post: <T = any>(url: string, load?: unknown, own?: Own, base?: string) =>
    body<T>(http.post(url, load, auth(own, base))),
  post_auth: <T = any>(url: string, load?: unknown, own?: Own, base?: string) =>
    body<T>(http.post(url, load, auth(own, base))),
  post_data: <T = any>(url: string, load?: unknown, own?: Own): Reply<T> => http.post(url, load, own),
  post_auth_data: <T = any>(url: string, load?: unknown, own?: Own, base?: string): Reply<T> =>
    http.post(url, load, auth(own, base)),

  put: <T = any>(url: string, load?: unknown, own?: Own) => body<T>(http.put(url, load, own)),
  put_auth: <T = any>(url: string, load?: unknown, own?: Own, base?: string) =>
    body<T>(http.put(url, load, auth(own, base))),
  put_data: <T = any>(url: string, load?: unknown, own?: Own): Reply<T> => http.put(url, load, own),
  put_auth_data: <T = any>(url: string, load?: unknown, own?: Own, base?: string): Reply<T> =>
    http.put(url, load, auth(own, base)),

  patch: <T = any>(url: string, load?: unknown, own?: Own) => body<T>(http.patch(url, load, own)),
  patch_auth: <T = any>(url: string, load?: unknown, own?: Own, base?: string) =>
    body<T>(http.patch(url, load, auth(own, base))),
  patch_data: <T = any>(url: string, load?: unknown, own?: Own) => data<T>(http.patch(url, load, own)),
  patch_auth_data: <T = any>(url: string, load?: unknown, own?: Own, base?: string) =>
    data<T>(http.patch(url, load, auth(own, base))),

  delete: <T = any>(url: string, own?: Own) => body<T>(http.delete(url, own)),
  delete_auth: <T = any>(url: string, own?: Own, base?: string) => body<T>(http.delete(url, auth(own, base))),
  delete_data: <T = any>(url: string, own?: Own) => data<T>(http.delete(url, own)),
  delete_auth_data: <T = any>(url: string, own?: Own, base?: string) => data<T>(http.delete(url, auth(own, base))),
}

/** Builds a path from values that may hold anything: path`/api/v1/auth/accounts/${number}`. */
export const path = (parts: TemplateStringsArray, ...values: (string | number)[]) =>
  parts.reduce((whole, part, i) => whole + encodeURIComponent(values[i - 1]!) + part)

/** The one text that a screen shows for a failed call: what the server says, else that something went wrong. */
export function _createErrorMessage(failure: unknown): string {
  const error = (failure as HttpFailure | undefined)?.response?.data?.error
  const first = typeof error === 'object' && error && !Array.isArray(error) ? Object.values(error)[0] : error
  const text = Array.isArray(first) && first !== error ? first[0] : first
  return typeof text === 'string' && text ? text : t('Došlo k chybe. Skúste neskôr.')
}

/** No answer came, or none that can be read: the call may have done its work all the same. */
export function isUnanswered(failure: unknown) {
  if (failure === undefined) return true // some calls hand on the bare reply
  if (!isAxiosError(failure)) return false
  const { status = 0 } = failure
  return status < 400 || status === 502 || status === 504
}
