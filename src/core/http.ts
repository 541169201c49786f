import { CancelledError } from '@tanstack/vue-query'
import axios, {
  AxiosError,
  type AxiosRequestConfig,
  type AxiosResponse,
  CanceledError,
  type InternalAxiosRequestConfig,
  isAxiosError,
  isCancel,
} from 'axios'
import { platform } from './device'
import { settings } from './settings'
import { language, t } from './texts'
import { unusedMethods } from './unused-http'

declare module 'axios' {
  interface AxiosRequestConfig {
    /** A response with status 401 does not refresh the session token. */
    skipAuthRefresh?: boolean
    /** Asks whose session the phone has stored. All other requests with the session may have to wait for it. */
    asksForOwner?: boolean
  }
}

export type RequestSettings = AxiosRequestConfig
export type HttpFailure = AxiosError<any>

/**
 * Plain text such as "OK" is a valid body: many callers don't read it. HTML is a failure, since it may be the sign-in
 * page of a hotel's network. So is incomplete JSON.
 */
function readBody(this: InternalAxiosRequestConfig & { response?: AxiosResponse }, body: unknown) {
  if (typeof body !== 'string' || !body) return body
  try {
    return JSON.parse(body) as unknown
  } catch (failure) {
    if (!/^\s*[<{[]/.test(body)) return body
    throw AxiosError.from(failure as Error, AxiosError.ERR_BAD_RESPONSE, this, null, this.response)
  }
}

/** The HTTP client for both servers. Use `wHttp` in screens and stores. */
export const http = axios.create({
  // WebKit, and so every iPhone, would answer a second `XMLHttpRequest` to the same address with the first response.
  adapter: 'fetch',
  // Otherwise, on Android a second request to the same address would wait for the response to the first one.
  fetchOptions: platform() === 'android' ? { cache: 'no-store' } : undefined,
  // Axios would replace the phone's own value. An iPhone would then ask the servers to allow this header.
  headers: { 'User-Agent': false },
  baseURL: settings.apiBaseUrl,
  timeout: 60_000,
  responseType: 'json',
  transformResponse: readBody,
})

/** Requests to the finance server pass this as their last argument. */
export const pfmBaseUrl = settings.pfmBaseUrl

let token = () => ''
/** Sets the function that returns the session token. */
export const setTokenSource = (source: () => string) => void (token = source)

/** Adds token and language, unless the caller passes its own settings. */
const auth = (own?: RequestSettings, baseURL?: string): RequestSettings =>
  own ?? {
    headers: token() ? { Authorization: `Bearer ${token()}` } : undefined,
    params: { locale: language() },
    ...(baseURL && { baseURL }),
  }

let session = new AbortController()
/** Cancels all requests with a session token, after a sign-out. The screens show no error for them. */
export function cancelRequests() {
  session.abort()
  session = new AbortController()
}

export type Send = typeof send
export type Auth = typeof auth

type Method = 'get' | 'post' | 'put' | 'patch' | 'delete'

async function send<T>(method: Method, url: string, own: RequestSettings = {}, data?: unknown) {
  const signal = own.headers?.Authorization ? session.signal : undefined
  const headers = data === undefined ? { ...own.headers, 'Content-Type': false } : own.headers // no type without a body
  try {
    return await http.request<T>({ ...own, headers, method, url, data, signal })
  } catch (failure) {
    throw signal?.aborted ? new CanceledError() : failure
  }
}

const withoutBody =
  (method: Method) =>
  <T = unknown>(url: string, own?: RequestSettings, base?: string) =>
    send<T>(method, url, auth(own, base)).then(({ data }) => data)

const withBody =
  (method: Method) =>
  <T = unknown>(url: string, body?: unknown, own?: RequestSettings, base?: string) =>
    send<T>(method, url, auth(own, base), body).then(({ data }) => data)

/**
 * Sends requests and returns the body of the response. Adds the token and the language, unless the caller passes its own
 * settings.
 */
export const wHttp = {
  ...unusedMethods(send, auth),
  // The names with and without `_auth` do the same. Both are inherited.
  get: withoutBody('get'),
  get_auth: withoutBody('get'),
  post: withBody('post'),
  post_auth: withBody('post'),
  put_auth: withBody('put'),
  delete_auth: withoutBody('delete'),
}

/** True if the app itself has cancelled the request, for example at a sign-out. Show no error then. */
export const isCancelled = (failure: unknown) => isCancel(failure) || failure instanceof CancelledError

/** True if no response came within a minute. Don't repeat such a request: the client has already waited long enough. */
export const isTimeout = (failure: unknown) => (failure as HttpFailure | undefined)?.code === AxiosError.ETIMEDOUT

/** Throws if a response lacks the requested data, so that a screen does not show it as an empty list. */
export function ensure(isThere: unknown): asserts isThere {
  if (!isThere) throw new Error('The response lacks the requested data.')
}
/** Returns the `data` of the response, and throws if there is none. */
export async function getData<T>(url: string, own?: RequestSettings) {
  const body = await wHttp.get_auth<{ data: T }>(url, own)
  ensure(body?.data)
  return body.data
}

/** Builds a path and encodes the values in it: path`/api/v1/auth/accounts/${number}`. */
export const path = (parts: TemplateStringsArray, ...values: (string | number)[]) =>
  parts.reduce((whole, part, i) => whole + encodeURIComponent(values[i - 1]!) + part)

/**
 * The text to show for a failed request: the server's message, or a general one. Empty if the app has cancelled the
 * request.
 */
export function _createErrorMessage(failure: unknown): string {
  if (isCancelled(failure)) return ''
  const error = (failure as HttpFailure | undefined)?.response?.data?.error
  const first = typeof error === 'object' && error && !Array.isArray(error) ? Object.values(error)[0] : error
  const text = Array.isArray(first) && first !== error ? first[0] : first
  return typeof text === 'string' && text ? text : t('Došlo k chybe. Skúste neskôr.')
}

/** True if there is no readable response. The server may still have processed the request. */
export function isUnanswered(failure: unknown) {
  if (!isAxiosError(failure) || isCancel(failure)) return false
  const { status = 0 } = failure
  return status < 400 || status === 502 || status === 504
}
