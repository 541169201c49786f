import { pfmBaseUrl, wHttp } from '../../core/http'

/** An answer of another kind must not pass for "there is nothing". */
function sound<T>(reply: T, isSound: boolean) {
  if (!isSound) throw new Error('The answer lacks what was asked for.')
  return reply
}

/** Calls of the personal-finance service. Each gives the reply's body. */
export const pfm = {
  get: async <T>(url: string) => {
    const reply = await wHttp.get_auth<T>(url, undefined, pfmBaseUrl)
    return sound(reply, Boolean(reply))
  },
  /** Of calls whose body holds the list as `data`. */
  getPage: async <Page extends { data: unknown[] }>(url: string) => {
    const reply = await pfm.get<Page>(url)
    return sound(reply, Array.isArray(reply.data))
  },
  /** Of calls whose body is a bare list. */
  getList: async <T>(url: string) => {
    const reply = await wHttp.get_auth<T[]>(url, undefined, pfmBaseUrl)
    return sound(reply, Array.isArray(reply))
  },
  post: <T = unknown>(url: string, body: unknown) => wHttp.post_auth<T>(url, body, undefined, pfmBaseUrl),
  put: <T = unknown>(url: string, body: unknown) => wHttp.put_auth<T>(url, body, undefined, pfmBaseUrl),
  delete: (url: string) => wHttp.delete_auth<unknown>(url, undefined, pfmBaseUrl),
}
