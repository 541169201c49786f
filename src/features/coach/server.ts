import { ensure, type HttpFailure, pfmBaseUrl, wHttp } from '../../core/http'

/** Requests to the finance server. Each returns the body of the response. */
export const pfm = {
  get: async <T>(url: string) => {
    const response = await wHttp.get_auth<T>(url, undefined, pfmBaseUrl)
    ensure(response)
    return response
  },
  /** For responses with the list in `data`. */
  getPage: async <Page extends { data: unknown[] }>(url: string) => {
    const response = await pfm.get<Page>(url)
    ensure(Array.isArray(response.data))
    return response
  },
  /** For responses that are a list. */
  getList: async <T>(url: string) => {
    const response = await wHttp.get_auth<T[]>(url, undefined, pfmBaseUrl)
    ensure(Array.isArray(response))
    return response
  },
  post: <T = unknown>(url: string, body: unknown) => wHttp.post_auth<T>(url, body, undefined, pfmBaseUrl),
  put: <T = unknown>(url: string, body: unknown) => wHttp.put_auth<T>(url, body, undefined, pfmBaseUrl),
  delete: (url: string) => wHttp.delete_auth<unknown>(url, undefined, pfmBaseUrl),
}

/** The server rejects a change that is already made. For the client this is a success. */
export const isAlreadySet = (failure: unknown) => 'already-set' in Object((failure as HttpFailure).response?.data)

/** Resolves with undefined if the change is already made. */
export function ignoreAlreadySet(failure: unknown) {
  if (!isAlreadySet(failure)) throw failure
}

/** For deletions: ignores "not found". The record is already deleted if only the first response was lost. */
export function ignoreNotFound(failure: HttpFailure) {
  if (failure.response?.status !== 404) throw failure
}
