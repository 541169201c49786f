import { ensure, type HttpFailure, pfmBaseUrl, wHttp } from '../../core/http'

/** Calls of the personal-finance service. Each gives the reply's body. */
export const pfm = {
  get: async <T>(url: string) => {
    const reply = await wHttp.get_auth<T>(url, undefined, pfmBaseUrl)
    ensure(reply)
    return reply
  },
  /** Of calls whose body holds the list as `data`. */
  getPage: async <Page extends { data: unknown[] }>(url: string) => {
    const reply = await pfm.get<Page>(url)
    ensure(Array.isArray(reply.data))
    return reply
  },
  /** Of calls whose body is a bare list. */
  getList: async <T>(url: string) => {
    const reply = await wHttp.get_auth<T[]>(url, undefined, pfmBaseUrl)
    ensure(Array.isArray(reply))
    return reply
  },
  post: <T = unknown>(url: string, body: unknown) => wHttp.post_auth<T>(url, body, undefined, pfmBaseUrl),
  put: <T = unknown>(url: string, body: unknown) => wHttp.put_auth<T>(url, body, undefined, pfmBaseUrl),
  delete: (url: string) => wHttp.delete_auth<unknown>(url, undefined, pfmBaseUrl),
}

/** The service refuses to change what is as wanted already: to the client that is no failure. */
export const isAlreadySet = (failure: unknown) => 'already-set' in Object((failure as HttpFailure).response?.data)

/** Of what is to be deleted: it has gone already, only the answer to the first try was lost. */
export function unlessGone(failure: HttpFailure) {
  if (failure.response?.status !== 404) throw failure
}
