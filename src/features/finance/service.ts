import { pfmBaseUrl, wHttp } from '../../core/http'

/** Calls of the personal-finance service. Each gives the reply's body. */
export const pfm = {
  get: <T>(url: string) => wHttp.get_auth<T>(url, undefined, pfmBaseUrl),
  post: <T = unknown>(url: string, body: unknown) => wHttp.post_auth<T>(url, body, undefined, pfmBaseUrl),
  put: <T = unknown>(url: string, body: unknown) => wHttp.put_auth<T>(url, body, undefined, pfmBaseUrl),
  delete: (url: string) => wHttp.delete_auth<unknown>(url, undefined, pfmBaseUrl),
}
