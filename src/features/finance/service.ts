import { ensure, type HttpFailure, pfmBaseUrl, wHttp } from '../../core/http'

/** Requests to the personal finance service. Each returns the body of the response. */
export const pfm = {
  get: async <T>(url: string) => {
    const reply = await wHttp.get_auth<T>(url, undefined, pfmBaseUrl)
    ensure(reply)
    return reply
  },
  /** For responses with the list in `data`. */
  getPage: async <Page extends { data: unknown[] }>(url: string) => {
    const reply = await pfm.get<Page>(url)
    ensure(Array.isArray(reply.data))
    return reply
  },
  /** For responses that are a list. */
  getList: async <T>(url: string) => {
    const reply = await wHttp.get_auth<T[]>(url, undefined, pfmBaseUrl)
    ensure(Array.isArray(reply))
    return reply
  },
  post: <T = unknown>(url: string, body: unknown) => wHttp.post_auth<T>(url, body, undefined, pfmBaseUrl),
  put: <T = unknown>(url: string, body: unknown) => wHttp.put_auth<T>(url, body, undefined, pfmBaseUrl),
  delete: (url: string) => wHttp.delete_auth<unknown>(url, undefined, pfmBaseUrl),
}

/** The service rejects a change that is already made. For the client this is a success. */
export const isAlreadySet = (failure: unknown) => 'already-set' in Object((failure as HttpFailure).response?.data)

/** For deletions: ignores "not found". The record is already deleted if only the first response was lost. */
export function unlessGone(failure: HttpFailure) {
  if (failure.response?.status !== 404) throw failure
}
