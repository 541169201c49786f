// @vitest-environment jsdom
import type { AxiosAdapter, InternalAxiosRequestConfig } from 'axios'
import { AxiosError } from 'axios'
import { beforeEach, expect, test, vi } from 'vitest'
import { _createErrorMessage, cancelRequests, http, setTokenSource, wHttp } from './http'
import { refreshExpired } from './refresh'

let token = ''
let valid = ''
let sent: string[] = []

const response = (config: InternalAxiosRequestConfig, status: number, data: unknown) => ({
  data,
  status,
  config,
  statusText: '',
  headers: {},
})
/** A mock server that accepts only the token in `valid`. */
const server: AxiosAdapter = async (config) => {
  sent.push(`${config.url} ${config.headers.Authorization}`)
  if (config.url === '/slow') await new Promise((done) => setTimeout(done, 60))
  if (config.headers.Authorization === `Bearer ${valid}`) return response(config, 200, JSON.stringify(config.url))
  throw new AxiosError('Refused', 'ERR', config, null, response(config, 401, { error: 'expired' }))
}

const fnRefreshToken = vi.fn<() => Promise<string>>()
refreshExpired.init({ keyToken: 'Authorization', fnRefreshToken, currentToken: () => token })
setTokenSource(() => token)
http.defaults.adapter = server

beforeEach(() => {
  ;[token, valid, sent] = ['old', 'new', []]
  fnRefreshToken.mockReset().mockImplementation(async () => {
    await new Promise((done) => setTimeout(done, 20))
    token = 'new'
    return 'Bearer new'
  })
})

test('requests that are refused at the same time share one refresh, and then succeed', async () => {
  expect(await Promise.all(['/a', '/b', '/c'].map((url) => wHttp.get(url)))).toEqual(['/a', '/b', '/c'])
  expect(fnRefreshToken).toHaveBeenCalledOnce()
})

test('if the refresh fails, all waiting requests fail with its error', async () => {
  fnRefreshToken.mockRejectedValue(new Error('refused'))
  const outcomes = await Promise.allSettled(['/a', '/b'].map((url) => wHttp.get(url)))
  expect(outcomes.map((outcome) => (outcome as PromiseRejectedResult).reason.message)).toEqual(['refused', 'refused'])
})

test('a request that is refused again after the refresh is not repeated', async () => {
  valid = 'another'
  await expect(wHttp.get('/a')).rejects.toMatchObject({ response: { status: 401 } })
  expect(fnRefreshToken).toHaveBeenCalledOnce()
})

test('a request that starts during a refresh waits for the new token, unless it has `skipAuthRefresh`', async () => {
  const first = wHttp.get('/a')
  await expect.poll(() => refreshExpired.isRefreshing, { interval: 1 }).toBe(true)
  const later = wHttp.get('/later')
  const code = wHttp.post('/code', undefined, {
    skipAuthRefresh: true,
    headers: { Authorization: 'Bearer before-sms' },
  })
  await expect(code).rejects.toMatchObject({ response: { status: 401 } })
  expect(await Promise.all([first, later])).toEqual(['/a', '/later'])
  expect(sent.filter((call) => /later|code/.test(call))).toEqual(['/code Bearer before-sms', '/later Bearer new'])
  expect(fnRefreshToken).toHaveBeenCalledOnce()
})

test('a request that is refused only after the refresh is sent again with the new token', async () => {
  const slow = wHttp.get('/slow')
  await wHttp.get('/a')
  expect(await slow).toBe('/slow')
  expect(sent.filter((call) => call.startsWith('/slow'))).toEqual(['/slow Bearer old', '/slow Bearer new'])
  expect(fnRefreshToken).toHaveBeenCalledOnce()
})

test.each([
  ['a sign-out', ''],
  ['the sign-in of another client', 'new'],
])('after %s, old requests show no error and are not sent with another token', async (_, tokenThen) => {
  const calls = [wHttp.get('/waits for the refresh'), wHttp.get('/slow'), wHttp.get('/another')]
  await expect.poll(() => refreshExpired.isRefreshing, { interval: 1 }).toBe(true)
  calls.push(wHttp.post('/held back'))
  fnRefreshToken.mockClear()
  cancelRequests()
  token = tokenThen
  const outcomes = await Promise.allSettled(calls)
  expect(outcomes.map((outcome) => _createErrorMessage((outcome as PromiseRejectedResult).reason))).toEqual(
    calls.map(() => ''),
  )
  expect(sent.filter((call) => !call.endsWith('Bearer old'))).toEqual([])
  expect(fnRefreshToken).not.toHaveBeenCalled()
})
