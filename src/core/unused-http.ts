import { type AxiosResponse, isCancel } from 'axios'
import type { Auth, HttpFailure, RequestSettings as Own, Send } from './http'

type FullResponse<T> = Promise<AxiosResponse<T>>

const body = <T>(response: FullResponse<T>) => response.then((r) => r.data)
/** Rejects with only the response, which is undefined if there was none. */
const data = <T>(response: FullResponse<{ data: T }>) =>
  response.then(
    (r) => r.data.data,
    (failure: HttpFailure) => Promise.reject(isCancel(failure) ? failure : failure.response),
  )

/** The methods of `wHttp` without a caller. The firm wants to keep them. Those that don't call `auth` send no token. */
export const unusedMethods = (send: Send, auth: Auth) => ({
  /** @deprecated */
  get_data: <T = unknown>(url: string, own?: Own, base?: string) => data<T>(send('get', url, auth(own, base))),
  /** @deprecated */
  get_auth_data: <T = unknown>(url: string, own?: Own, base?: string) => send<T>('get', url, auth(own, base)),
  /** @deprecated */
  get_auth_data_data: <T = unknown>(url: string, own?: Own, base?: string) =>
    body(send<T>('get', url, auth(own, base))),

  /** @deprecated */
  post_data: <T = unknown>(url: string, load?: unknown, own?: Own) => send<T>('post', url, own, load),
  /** @deprecated */
  post_auth_data: <T = unknown>(url: string, load?: unknown, own?: Own, base?: string) =>
    send<T>('post', url, auth(own, base), load),

  /** @deprecated */
  put: <T = unknown>(url: string, load?: unknown, own?: Own) => body(send<T>('put', url, own, load)),
  /** @deprecated */
  put_data: <T = unknown>(url: string, load?: unknown, own?: Own) => send<T>('put', url, own, load),
  /** @deprecated */
  put_auth_data: <T = unknown>(url: string, load?: unknown, own?: Own, base?: string) =>
    send<T>('put', url, auth(own, base), load),

  /** @deprecated */
  patch: <T = unknown>(url: string, load?: unknown, own?: Own) => body(send<T>('patch', url, own, load)),
  /** @deprecated */
  patch_auth: <T = unknown>(url: string, load?: unknown, own?: Own, base?: string) =>
    body(send<T>('patch', url, auth(own, base), load)),
  /** @deprecated */
  patch_data: <T = unknown>(url: string, load?: unknown, own?: Own) => data<T>(send('patch', url, own, load)),
  /** @deprecated */
  patch_auth_data: <T = unknown>(url: string, load?: unknown, own?: Own, base?: string) =>
    data<T>(send('patch', url, auth(own, base), load)),

  /** @deprecated */
  delete: <T = unknown>(url: string, own?: Own) => body(send<T>('delete', url, own)),
  /** @deprecated */
  delete_data: <T = unknown>(url: string, own?: Own) => data<T>(send('delete', url, own)),
  /** @deprecated */
  delete_auth_data: <T = unknown>(url: string, own?: Own, base?: string) =>
    data<T>(send('delete', url, auth(own, base))),
})
