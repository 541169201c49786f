import type { InternalAxiosRequestConfig } from 'axios'
import { pageStorage } from './device'
import { http } from './http'

interface Mock {
  url: string
  reUrl: RegExp
  matchMethod: string
  fname?: string
}

/**
 * For development: answers certain requests from files. Active only while `localStorage` contains `httpMock`.
 * A key is a method and a path. A part in parentheses matches any value: 'GET /api/v1/auth/accounts/(number)'.
 *
 * @deprecated Nothing uses it: the sandbox answers every request. The firm wants to keep it.
 */
export const HttpMock = {
  mocks: new Map<string, Mock>(),

  mock(table: Record<string, true | Partial<Mock>>) {
    for (const [key, given] of Object.entries(table)) {
      const [method = '', url = ''] = key.split(' ')
      this.mocks.set(key, {
        url,
        reUrl: this.strToRegex(url),
        matchMethod: method.toLowerCase(),
        ...(given === true ? {} : given),
      })
    }
  },

  strToRegex: (pattern: string) => new RegExp(pattern.replace(/[/.]/g, '\\$&').replace(/\([^)]*\)/g, '[^/]+')),

  encodeGetParams: (members: Record<string, unknown> = {}) =>
    Object.entries(members)
      .map((pair) => pair.map((part) => encodeURIComponent(String(part))).join('='))
      .join('&'),

  redirect(request: InternalAxiosRequestConfig) {
    if (!pageStorage.get('httpMock')) return request
    const address = http.getUri(request).replace(/^https?:\/\/[^/]+/, '')
    const found = [...HttpMock.mocks.values()].find((m) => m.matchMethod === request.method && m.reUrl.test(address))
    if (!found) return request
    const file = found.fname ?? `/mock${found.url}.${found.matchMethod.toUpperCase()}.json`
    const url = `${file}?___MOCK___&${HttpMock.encodeGetParams(request.data)}`
    return { ...request, method: 'get', baseURL: '', url, params: undefined, data: undefined }
  },

  init: () => http.interceptors.request.use(HttpMock.redirect),
}
